#pragma transparent
#pragma two-sided
// Clouds over land that is still unknown. They part from the middle of their mesh outwards, as far as "_Dissolve" says, and
// thin out where its corners are black.
#define PAINTS
#include "shared/surface.glsl"

uniform float _Dissolve = 0.0;

#ifdef FRAGMENT
float billow(vec2 p) {
    p += vec2(time * 0.05, time * 0.02);
    return noise(p * 1.6) * 0.5 + noise(p * 3.7 + 5.2) * 0.3 + noise(p * 8.1 - 2.7) * 0.2;
}

void paint(Point point, inout Surface surface) {
    vec2 p = point.position.xz;
    float height = billow(p);
    vec2 slope = vec2(billow(p + vec2(0.08, 0)), billow(p + vec2(0, 0.08))) - height;
    surface.normal = normalize(vec3(-slope.x * 9.0, 1, -slope.y * 9.0));
    surface.color = linear(_Color.rgb) * (0.75 + 0.5 * height);

    float parting = length(point.local.xz) - _Dissolve + 1.6 * (height - 0.5);
    float opening = _Dissolve > 0.0 ? smoothstep(-0.4, 0.5, parting) : 1.0;
    surface.opacity = _Color.a * opening * smoothstep(0.15, 0.5, point.color.r + 0.7 * (height - 0.5));
}
#endif
