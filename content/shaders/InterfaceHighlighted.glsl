// A highlighted icon: brighter, with a gleam that runs over it now and then.
#define PAINTS
#include "shared/interface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout vec4 color) {
    float gleam = (point.nodeUv.x + point.nodeUv.y) * 0.5 - fract(time * 0.45) * 2.6 + 0.8;
    color.rgb += (color.a - color.rgb) * (0.18 + 0.55 * (1.0 - smoothstep(0.0, 0.14, abs(gleam))));
}
#endif
