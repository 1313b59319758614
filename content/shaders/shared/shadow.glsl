#include "shared/scene.glsl"

uniform sampler2DShadow shadows;
uniform float shadowShare;

// The share of the sun that arrives, softened over a few texels: the card compares four of them at each look, and the
// places between them are chosen so that all looks together weigh like a tent.
float sunlight(vec3 at) {
    if (sun.w * shadowShare == 0.0 || at != clamp(at, 0.0, 1.0))
        return 1.0;

    float texel = 1.0 / shadowMap.x;
    vec2 place = at.xy * shadowMap.x;
    vec2 corner = floor(place + 0.5);
    vec2 s = place + 0.5 - corner;
    corner = (corner - 0.5) * texel;
    float light = 0.0;
#ifdef LEAN
    vec2 w0 = 3.0 - 2.0 * s, w1 = 1.0 + 2.0 * s;
    vec2 p0 = ((2.0 - s) / w0 - 1.0) * texel, p1 = (s / w1 + 1.0) * texel;
    light += w0.x * w0.y * texture(shadows, vec3(corner + p0, at.z));
    light += w1.x * w0.y * texture(shadows, vec3(corner + vec2(p1.x, p0.y), at.z));
    light += w0.x * w1.y * texture(shadows, vec3(corner + vec2(p0.x, p1.y), at.z));
    light += w1.x * w1.y * texture(shadows, vec3(corner + p1, at.z));
    light /= 16.0;
#else
    vec2 w[4] = vec2[](6.0 - 5.0 * s, 28.0 - 11.0 * s, 17.0 + 11.0 * s, 1.0 + 5.0 * s);
    vec2 p[4] = vec2[](
        (5.0 - 4.0 * s) / w[0] - 3.0, (16.0 - 4.0 * s) / w[1] - 1.0, (5.0 + 7.0 * s) / w[2] + 1.0, s / w[3] + 3.0);
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
            light += w[x].x * w[y].y * texture(shadows, vec3(corner + vec2(p[x].x, p[y].y) * texel, at.z));
    light /= 2704.0;
#endif
    return 1.0 - sun.w * shadowShare * (1.0 - light);
}
