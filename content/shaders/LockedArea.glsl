#pragma transparent
#pragma two-sided
// A closed part of the board with a rim, which lies where the second texture channel reaches 1.
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _RimColor = vec4(1);

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float rim = smoothstep(0.78, 0.84, point.uv2.x);
    float inner = smoothstep(0.2, 0.78, point.uv2.x) * 0.35;
    float stripe = smoothstep(0.42, 0.5, abs(fract((point.position.x + point.position.z) * 3.0) - 0.5)) * 0.08;
    vec4 color = mix(_Color, _RimColor, max(rim, inner));
    surface.isLit = false;
    surface.color = linear(color.rgb) * (1.0 + stripe * (1.0 - rim));
    surface.opacity = color.a;
}
#endif
