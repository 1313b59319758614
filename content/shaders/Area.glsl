#pragma transparent
#pragma two-sided
// A flat area on the ground that fades where its corners are black.
#define PAINTS
#include "shared/surface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    surface.isLit = false;
    surface.color = linear(_Color.rgb);
    surface.opacity = _Color.a * smoothstep(0.0, 0.8, point.color.r);
}
#endif
