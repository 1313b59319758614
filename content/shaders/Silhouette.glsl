// A thing that is still locked: one colour, with just enough shading to tell its shape.
#define PAINTS
#include "shared/surface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    surface.isLit = false;
    surface.opacity = 1.0;
    surface.color = linear(_Color.rgb) * (0.8 + 0.3 * dot(surface.normal, sun.xyz));
}
#endif
