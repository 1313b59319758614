// A tile that is tried out on the board: its picture, or a fine grain, stays with the ground while the tile moves and turns
// over it. Each renderer is told where it stands: x, z, and the sine and cosine of its turn about the upright axis.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _TexTransform2D = vec4(0, 0, 0, 1);

#ifdef VERTEX
void move(inout Corner corner) {
    vec2 p = corner.local.xz;
    float s = _TexTransform2D.z, c = _TexTransform2D.w;
    corner.uv = _TexTransform2D.xy + vec2(p.x * c + p.y * s, p.y * c - p.x * s);
}
#else
void paint(Point point, inout Surface surface) {
#ifndef PICTURE
    float grain = noise(point.uv * 14.0) * 0.6 + noise(point.uv * 31.0) * 0.4;
    surface.color *= 0.82 + 0.36 * grain;
#endif
}
#endif
