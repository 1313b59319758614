#pragma transparent
#pragma two-sided
// The round puffs of a cloud bank, each on a square that faces the viewer. "uv" runs from -1 to 1 across a puff;
// "uv2" holds the phase of its cloud's drift and the distance below that cloud's top. The corners have the colour of the shade.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    corner.position.x += 0.3 * sin(time * 0.25 + corner.uv2.x);
}
#endif

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float fromMiddle = length(point.uv);
    float shade = 0.75 * smoothstep(0.5, 2.2, point.uv2.y) + 0.25 * smoothstep(0.5, 1.7, distance(point.uv, vec2(-0.25, 0.65)));
    surface.isLit = false;
    surface.color = mix(linear(vec3(1.0, 0.995, 0.98)), surface.color, shade);
    surface.opacity *= clamp((1.0 - fromMiddle) / max(fwidth(fromMiddle), 0.0001), 0.0, 1.0);
}
#endif
