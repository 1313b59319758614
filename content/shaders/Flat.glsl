#pragma transparent
#pragma two-sided
// Painted backgrounds: the colours of the corners, without light.
#define PAINTS
#include "shared/surface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    surface.isLit = false;
    surface.color = mix(surface.color, vec3(dot(surface.color, vec3(0.3, 0.6, 0.1))), _Grey);
}
#endif
