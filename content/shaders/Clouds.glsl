#pragma transparent
#pragma two-sided
// Clouds over land that is still unknown. They part from the middle of their mesh outwards, as far as "_Dissolve" says, and
// thin out where its corners are black.
#define PAINTS
#include "shared/surface.glsl"

uniform float _Dissolve = 0.0;
uniform float _Size = 1.0;  // how large the billows are

#ifdef FRAGMENT
float billow(vec2 p) {
    return noise(p * 1.6 + time * vec2(0.08, 0.03)) * 0.5
        + noise(p * 3.7 + 5.2 + time * vec2(0.19, 0.07)) * 0.3
        + noise(p * 8.1 - 2.7 + time * vec2(0.41, 0.16)) * 0.2;
}

void paint(Point point, inout Surface surface) {
    vec2 p = point.position.xz / _Size;
    float height = billow(p);
    float towardsSun = billow(p + sun.xz * 0.12) - height;
    surface.isLit = false;
    surface.color = linear(_Color.rgb) * mix(vec3(0.66, 0.70, 0.78), vec3(1.0, 0.97, 0.92), clamp(0.75 - towardsSun * 3.0, 0.0, 1.0));

    float parting = length(point.local.xz) - _Dissolve + 1.6 * (height - 0.5);
    float opening = _Dissolve > 0.0 ? smoothstep(-0.4, 0.5, parting) : 1.0;
    surface.opacity = _Color.a * opening * smoothstep(0.1, 0.45, point.color.r + 0.6 * (height - 0.5));
}
#endif
