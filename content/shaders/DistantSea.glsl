// A sea far below, with small waves that come and go. They lie across the view, from whichever side one looks.
#include "shared/floor.glsl"

#if defined(FRAGMENT) && !defined(SHADOW)
const float cell = 2.5;

void main() {
    // One wave in each cell, at a place and with a phase of its own.
    vec2 place = pointPosition.xz / cell;
    place.x += floor(place.y) * 0.37;
    float chance = hash(floor(place));
    vec2 fromMiddle = (fract(place) - 0.3 - 0.4 * vec2(chance, fract(chance * 17.0))) * cell;
    vec2 across = viewRight.xz, away = vec2(-across.y, across.x);
    vec2 p = vec2(dot(fromMiddle, across), dot(fromMiddle, away));
    float width = 0.03 + fwidth(dot(pointPosition.xz, away));
    float life = abs(fract(chance * 7.0 + time * 0.07) * 2.0 - 1.0);
    float along = max(0.0, 1.0 - p.x * p.x * 1.8);
    float curl = abs(fract(p.x * 1.4 + life) * 2.0 - 1.0);
    float line = max(0.0, 1.0 - abs(p.y - curl * curl * (3.0 - 2.0 * curl) * 0.066) / width);
    pixel = vec4(mix(pointColor.rgb, _Ripples.rgb, pointColor.a * line * along * smoothstep(0.35, 1.0, life)), 1);
}
#endif
