#include "shared/scene.glsl"

uniform sampler2DShadow shadows;
uniform sampler2DShadow roofs;
uniform float shadowShare;

// The share of light that arrives at a place of a map, softened over a few texels: the card compares four of them at each
// look, and the places between them are chosen so that all looks together weigh like a tent.
float arriving(sampler2DShadow map, float texels, vec3 at) {
    float texel = 1.0 / texels;
    vec2 place = at.xy * texels;
    vec2 corner = floor(place + 0.5);
    vec2 s = place + 0.5 - corner;
    corner = (corner - 0.5) * texel;
    float light = 0.0;
#ifdef LEAN
    vec2 w[2] = vec2[](3.0 - 2.0 * s, 1.0 + 2.0 * s);
    vec2 p[2] = vec2[]((2.0 - s) / w[0] - 1.0, s / w[1] + 1.0);
    for (int y = 0; y < 2; y++)
        for (int x = 0; x < 2; x++)
            light += w[x].x * w[y].y * texture(map, vec3(corner + vec2(p[x].x, p[y].y) * texel, at.z));
    return light / 16.0;
#else
    vec2 w[4] = vec2[](6.0 - 5.0 * s, 28.0 - 11.0 * s, 17.0 + 11.0 * s, 1.0 + 5.0 * s);
    vec2 p[4] = vec2[](
        (5.0 - 4.0 * s) / w[0] - 3.0, (16.0 - 4.0 * s) / w[1] - 1.0, (5.0 + 7.0 * s) / w[2] + 1.0, s / w[3] + 3.0);
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
            light += w[x].x * w[y].y * texture(map, vec3(corner + vec2(p[x].x, p[y].y) * texel, at.z));
    return light / 2704.0;
#endif
}

float sunlight(vec3 at) {
    float strength = sun.w * shadowShare;
    return strength == 0.0 ? 1.0 : 1.0 - strength * (1.0 - arriving(shadows, shadowMap.x, at));
}

// How open the sky is above a place: less between trees and at the foot of walls.
float skylight(vec3 at) {
    return sun.w == 0.0 ? 1.0 : 1.0 - 0.75 * (1.0 - arriving(roofs, roofMap.x, at));
}
