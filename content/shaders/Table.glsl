#pragma transparent
// What the landscape lies on: nothing of it is seen but the shadows that fall there.
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _ShadowColor = vec4(0.38, 0.27, 0.25, 0.55);

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float light = 0.75 * sunlight(pointShadow) + 0.25 * skylight(pointRoof);
    surface.isLit = false;
    surface.color = linear(_ShadowColor.rgb);
    surface.opacity = (1.0 - light) * _ShadowColor.a;
}
#endif
