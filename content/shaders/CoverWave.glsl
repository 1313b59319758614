#pragma transparent
#pragma two-sided
// A whole cover wave. uv is a corner's offset from the centre of its part, and uv2.x the second at which the wave gets there.
// uv2.y is the part: 0 stays on the ground, 1 rises from it, 2 is a coin.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"
#include "shared/coin.glsl"

uniform float _Elapsed = 0.0;
uniform float _Duration = 2.0;

// From 0 to 1 over the life of a part that flies.
float lifeOf(vec2 uv2) {
    return (_Elapsed - uv2.x) / (uv2.y < 1.5 ? 0.6 : 0.9);
}

float easeOut(float way) {
    float left = 1.0 - clamp(way, 0.0, 1.0);
    return 1.0 - left * left * left;
}

#ifdef VERTEX
void move(inout Corner corner) {
    vec3 offset = vec3(corner.uv.x, 0, corner.uv.y), center = corner.position - offset;
    float age = _Elapsed - corner.uv2.x, life = lifeOf(corner.uv2);

    // A part that is not due, or is over, shrinks to a point and covers no pixel.
    float isAlive = step(0.0, life) * step(life, 1.0);
    if (corner.uv2.y < 0.5) {
        corner.position = center + offset * 0.96 * easeOut(age / 0.2) + vec3(0, 0.1, 0);
    } else if (corner.uv2.y < 1.5) {
        corner.position = center + offset * (0.96 - 0.35 * life) * isAlive + vec3(0, 0.1 + 0.8 * easeOut(life), 0);
    } else {
        float size = 0.3 * easeOut(life * 5.0) * easeOut((1.0 - life) * 4.0);
        vec3 facing = viewRight.xyz * corner.uv.x * (0.6 + 0.4 * cos(life * 12.6)) + viewUp.xyz * corner.uv.y;
        corner.position = center + facing * size + vec3(0, 0.4 + 1.2 * easeOut(life), 0);
    }

    corner.position += towardsEye(corner.position) * 1.1;
}
#endif

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    surface.isLit = false;
    paintCoin(point.uv, surface);
    if (point.uv2.y > 1.5)
        return;

    // The colours of the three corners weigh them, so the least is the distance from the edge.
    float rim = 1.0 - smoothstep(0.02, 0.08, min(point.color.r, min(point.color.g, point.color.b)));
    float flash = 1.0 - clamp(lifeOf(point.uv2), 0.0, 1.0);
    surface.color = linear(mix(vec3(1, 0.72, 0.06), vec3(1, 0.98, 0.8), max(0.85 * rim, flash * flash)));
    surface.covering = 0.8;
    surface.opacity = point.uv2.y < 0.5
        ? (0.46 + 0.3 * rim + 0.24 * flash) * (1.0 - smoothstep(_Duration + 0.5, _Duration + 1.0, _Elapsed))
        : (0.6 + 0.4 * rim) * smoothstep(0.0, 0.7, flash);
}
#endif
