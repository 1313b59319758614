// Slips of paper that tumble: each gets narrow and dark twice in a turn.
#include "shared/particle.glsl"

#ifdef FRAGMENT
void main() {
    vec2 turn = normalize(dFdx(pointUv));
    float facing = abs(turn.x * turn.x - turn.y * turn.y);
    vec2 inside = (vec2(0.45, 0.05 + 0.25 * facing) - abs(pointUv - 0.5)) / fwidth(pointUv);
    float opacity = pointColor.a * clamp(min(inside.x, inside.y) + 0.5, 0.0, 1.0);
    pixel = vec4(pointColor.rgb * (0.8 + 0.2 * facing), 1) * opacity;
}
#endif
