#pragma transparent
#pragma two-sided
// Drawn lines: whole, or dashes that wander along. Lengths count in widths of the line.
#define PAINTS
#include "shared/surface.glsl"

uniform float _Dash = 0.0;   // how long a dash and its gap are together; 0 for a whole line
uniform float _Speed = 0.0;  // dashes a second
uniform float _Rim = 0.0;    // the part of its width that a darker edge takes

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float across = abs(point.uv.y - 0.5);
    float outside = across - 0.5;
    if (_Dash > 0.0) {
        // The ends are as round as the line is wide.
        float along = abs(fract(point.uv.x / _Dash - time * _Speed) - 0.5) * _Dash;
        float straight = max(0.0, _Dash * 0.3 - 0.5);
        outside = length(vec2(max(0.0, along - straight), across)) - 0.5;
    }

    float edge = fwidth(point.uv.y);
    surface.isLit = false;
    if (_Rim > 0.0)
        surface.color *= 1.0 - 0.75 * smoothstep(-_Rim - edge, -_Rim + edge, outside);
    surface.opacity *= 1.0 - smoothstep(-edge, 0.0, outside);
}
#endif
