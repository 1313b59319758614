// A sea far below, with small waves that come and go.
#include "shared/floor.glsl"

#if defined(FRAGMENT) && !defined(SHADOW)
void main() {
    // One wave in each cell, at a place and with a phase of its own.
    vec2 place = pointPosition.xz / vec2(2.8, 2.2);
    float width = 0.014 + fwidth(place.y);
    place.x += floor(place.y) * 0.37;
    float chance = hash(floor(place));
    vec2 p = fract(place) - 0.3 - 0.4 * vec2(chance, fract(chance * 17.0));
    float life = abs(fract(chance * 7.0 + time * 0.07) * 2.0 - 1.0);
    float along = max(0.0, 1.0 - p.x * p.x * 14.0);
    float curl = abs(fract(p.x * 4.0 + life) * 2.0 - 1.0);
    float line = max(0.0, 1.0 - abs(p.y - curl * curl * (3.0 - 2.0 * curl) * 0.03) / width);
    pixel = vec4(mix(pointColor.rgb, _Ripples.rgb, pointColor.a * line * along * smoothstep(0.35, 1.0, life)), 1);
}
#endif
