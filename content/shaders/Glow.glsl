#pragma transparent
#pragma two-sided
// A glow that shows how rare something is. It pulses, and fades where the corners of its mesh are black.
#define PAINTS
#include "shared/surface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float breath = 0.85 + 0.15 * sin(time * 2.2);
    surface.isLit = false;
    surface.covering = 0.8;
    surface.color = linear(_Color.rgb);
    surface.opacity = _Color.a * point.color.r * point.color.r * breath;
}
#endif
