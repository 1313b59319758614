#pragma transparent
#pragma two-sided
// The mark of a cover wave: rings that spread over the ground (uv2.y is 0), and a hovering coin (1).
#define MOVES
#define PAINTS
#include "shared/surface.glsl"
#include "shared/coin.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    // Tiles of the hand are scaled, and tilted towards their camera.
    vec3 center = vec3(placeX.w, placeY.w, placeZ.w);
    float scale = length(vec3(placeX.x, placeY.x, placeZ.x));
    if (corner.uv2.y < 0.5) {
        corner.position = mix(center, corner.position, 0.72) + corner.normal * 0.1 * scale;
    } else {
        vec3 place = center + corner.normal * (0.62 + 0.05 * sin(time * 3.0)) * scale;
        corner.position = place + (towardsEye(place) * 0.6 + (viewRight.xyz * corner.uv.x + viewUp.xyz * corner.uv.y) * 0.38) * scale;
    }
}
#endif

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    surface.isLit = false;
    paintCoin(point.uv, surface);
    if (point.uv2.y > 0.5)
        return;

    float radius = length(point.uv);
    float ring = 1.0 - smoothstep(0.1, 0.24, abs(fract(radius * 2.4 - time * 0.9) - 0.5));
    surface.color = linear(mix(vec3(1, 0.76, 0.2), vec3(1, 0.97, 0.8), ring));
    surface.opacity = (0.3 + 0.7 * ring) * (1.0 - smoothstep(0.6, 1.0, radius));
}
#endif
