#pragma transparent
// What the landscape lies on: nothing of it is seen but the shadows that fall there.
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _ShadowColor = vec4(0.38, 0.27, 0.25, 0.55);

#ifdef FRAGMENT
// On a bare table every step in a shadow's edge shows, so the edge is this wide in the world however fine the map is.
const float penumbra = 0.11;
const float leastPenumbraTexels = 3.0;
const int ringLooks = 6, discLooks = 24;

float softSunlight(vec3 at) {
    float radius = max(penumbra / shadowMap.y, leastPenumbraTexels) / shadowMap.x;
    float ring = texture(shadows, at);
    for (int i = 0; i < ringLooks; i++) {
        float angle = 6.2831853 * float(i) / float(ringLooks);
        ring += texture(shadows, at + vec3(cos(angle), sin(angle), 0) * radius * 0.9);
    }
    ring /= float(ringLooks + 1);

    // Most of the table is wholly lit or wholly dark, and needs no further look.
    int looks = ring > 0.999 || ring < 0.001 ? 0 : discLooks;
    float light = 0.001 * ring, weights = 0.001;
    vec2 direction = vec2(1, 0);
    for (int i = 0; i < looks; i++) {
        float area = (float(i) + 0.5) / float(discLooks), weight = 1.0 - area;
        light += weight * textureLod(shadows, at + vec3(direction * sqrt(area) * radius, 0), 0.0);
        weights += weight;
        direction = mat2(-0.7373688, 0.6754903, -0.6754903, -0.7373688) * direction;  // the golden angle
    }
    return 1.0 - sun.w * shadowShare * (1.0 - light / weights);
}

void paint(Point point, inout Surface surface) {
    float light = sun.w == 0.0 ? 1.0 : 0.75 * softSunlight(pointShadow) + 0.25 * skylight(pointRoof);
    surface.isLit = false;
    surface.color = linear(_ShadowColor.rgb);
    surface.opacity = (1.0 - light) * _ShadowColor.a;
}
#endif
