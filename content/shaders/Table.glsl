#pragma transparent
// What the landscape lies on: the shadows that fall there, over a mist that is as dense as its corners are opaque.
#define DRAWS_PIXELS
#include "shared/surface.glsl"

uniform vec4 _ShadowColor = vec4(0.38, 0.27, 0.25, 0.55);
uniform vec4 _Mist = vec4(0);

#if defined(FRAGMENT) && !defined(SHADOW)
// On a bare table every step in a shadow's edge shows, so the edge is this wide in the world however fine the map is.
const float penumbra = 0.11;
const float leastPenumbraTexels = 2.5;
const float mostLooks = 24.0;

float softSunlight(vec3 at) {
    float texels = max(penumbra / shadowMap.y, leastPenumbraTexels), radius = texels / shadowMap.x;
    vec3 x = vec3(0.85 * radius, 0, 0), y = x.yxz;
    float ring = 0.2 * (texture(shadows, at) + texture(shadows, at + x) + texture(shadows, at - x) + texture(shadows, at + y) + texture(shadows, at - y));

    // Most of the table is wholly lit or wholly dark, and needs no further look. A coarse map needs few.
    float needed = min(floor(1.3 * texels * texels), mostLooks);
    int looks = ring > 0.999 || ring < 0.001 ? 0 : int(needed);
    float light = 0.001 * ring, weights = 0.001;
    vec2 direction = vec2(1, 0);
    for (int i = 0; i < looks; i++) {
        float area = (float(i) + 0.5) / needed, weight = 1.0 - area;
        light += weight * textureLod(shadows, at + vec3(direction * sqrt(area) * radius, 0), 0.0);
        weights += weight;
        direction = mat2(-0.7373688, 0.6754903, -0.6754903, -0.7373688) * direction;  // the golden angle
    }
    return 1.0 - sun.w * shadowShare * (1.0 - light / weights);
}

void main() {
    float light = sun.w == 0.0 ? 1.0 : 0.75 * softSunlight(pointShadow) + 0.25 * skylight(pointRoof);
    vec4 mist = vec4(_Mist.rgb, 1) * _Mist.a * 0.93 * smoothstep(0.0, 0.85, pointColor.a);
    pixel = mix(mist, vec4(_ShadowColor.rgb, 1), (1.0 - light) * _ShadowColor.a);
}
#endif
