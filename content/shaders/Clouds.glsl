#pragma transparent
// The mist between the clouds over land that is still unknown. It parts from the middle of its mesh outwards, as far as
// "_Dissolve" says, and thins out where its corners are black.
#define PAINTS
#include "shared/surface.glsl"

uniform float _Dissolve = 0.0;

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float billow = noise(point.position.xz * 1.6 + time * vec2(0.08, 0.03)) - 0.5;
    float parting = length(point.local.xz) - _Dissolve + 1.6 * billow;
    float opening = _Dissolve > 0.0 ? smoothstep(-0.4, 0.5, parting) : 1.0;
    surface.isLit = false;
    surface.color = linear(_Color.rgb * (0.95 + 0.2 * billow));
    surface.opacity = _Color.a * opening * smoothstep(0.1, 0.45, point.color.r + 0.6 * billow);
}
#endif
