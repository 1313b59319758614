#pragma transparent
#pragma two-sided
// The mist under the board. The opacity of its corners says how dense it is.
#define DRAWS_PIXELS
#include "shared/surface.glsl"

uniform vec4 _Mist;

#if defined(FRAGMENT) && !defined(SHADOW)
void main() {
    pixel = vec4(_Mist.rgb, 1) * 0.93 * smoothstep(0.0, 0.85, pointColor.a);
}
#endif
