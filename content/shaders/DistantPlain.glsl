// A plain far below, with long winding ridges that have a gentle side and a steep one.
#include "shared/floor.glsl"

#if defined(FRAGMENT) && !defined(SHADOW)
void main() {
    vec2 place = pointPosition.xz;
    float across = dot(place, vec2(0.07, 0.26));
    across += 0.3 * sin(place.x * 0.42 + across * 1.7) + 0.5 * sin(place.x * 0.17 - across * 0.9);
    float slope = fract(across);
    float shade = slope * slope * slope * min(1.0, (1.0 - slope) / (0.02 + fwidth(across)));
    pixel = vec4(mix(pointColor.rgb, _Ripples.rgb, pointColor.a * shade * smoothstep(0.1, 0.7, pointUv.y)), 1);
}
#endif
