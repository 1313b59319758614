// Standing crops: they sway, and the gusts run over them as bands of light.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"
#include "shared/wind.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    corner.position += wind(corner.position) * corner.uv2.x;
}
#else
void paint(Point point, inout Surface surface) {
    float band = sin(dot(point.position.xz, vec2(2.4, 1.5)) - time * 1.6 + 1.5 * noise(point.position.xz));
    surface.color *= 1.0 + 0.14 * smoothstep(0.2, 1.0, band);
}
#endif
