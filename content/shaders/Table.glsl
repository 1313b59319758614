#pragma transparent
// What the landscape lies on: the shadows that fall there, over a mist that is as dense as its corners are opaque.
#define DRAWS_PIXELS
#include "shared/surface.glsl"

uniform vec4 _ShadowColor = vec4(0.38, 0.27, 0.25, 0.55);
uniform vec4 _Mist = vec4(0);

#if defined(FRAGMENT) && !defined(SHADOW)
// On a bare table every step in a shadow's edge shows, so the edge is this wide in the world as far as the map's texels allow.
const float penumbra = 0.11;
const float leastPenumbraTexels = 3.5;
const float mostPenumbraTexels = 9.0;

float softSunlight(vec3 at) {
    float reach = clamp(penumbra / shadowMap.y, leastPenumbraTexels, mostPenumbraTexels);
    vec3 x = vec3(0.85 * reach / shadowMap.x, 0, 0), y = x.yxz;
    float ring = 0.2 * (texture(shadows, at) + texture(shadows, at + x) + texture(shadows, at - x) + texture(shadows, at + y) + texture(shadows, at - y));

    // Most of the table is wholly lit or wholly dark, and needs no further look. Elsewhere each look is at the corner of four
    // texels, and together they leave out none within reach. With gaps, a straight edge would be a row of dots.
    vec2 place = at.xy * shadowMap.x, first = 2.0 * ceil((place - reach) / 2.0);
    vec2 last = ring > 0.999 || ring < 0.001 ? first : place + reach;
    float light = 0.001 * ring, weights = 0.001;
    for (float v = first.y; v < last.y; v += 2.0) {
        for (float u = first.x; u < last.x; u += 2.0) {
            vec2 way = (vec2(u, v) - place) / reach;
            float weight = max(0.0, 1.0 - dot(way, way));
            light += weight * textureLod(shadows, vec3(vec2(u, v) / shadowMap.x, at.z), 0.0);
            weights += weight;
        }
    }
    return 1.0 - sun.w * shadowShare * (1.0 - light / weights);
}

void main() {
    float light = sun.w == 0.0 ? 1.0 : 0.75 * softSunlight(pointShadow) + 0.25 * skylight(pointRoof);
    vec4 mist = vec4(_Mist.rgb, 1) * _Mist.a * 0.93 * smoothstep(0.0, 0.85, pointColor.a);
    pixel = mix(mist, vec4(_ShadowColor.rgb, 1), (1.0 - light) * _ShadowColor.a);
}
#endif
