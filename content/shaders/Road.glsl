#pragma transparent
// A dirt road on a line: two ruts, and frayed verges that let the ground show through.
#define PAINTS
#include "shared/surface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float across = abs(point.uv.y - 0.5) * 2.0;
    float fray = 0.05 * sin(point.uv.x * 5.0 + point.uv.y * 4.0) + 0.03 * sin(point.uv.x * 13.0);
    float rut = 1.0 - smoothstep(0.04, 0.2, abs(across - 0.42));
    surface.color *= 1.0 - vec3(0.24, 0.3, 0.36) * rut;
    surface.opacity *= (1.0 - smoothstep(0.76, 0.92, across + fray)) * smoothstep(0.0, 0.6, point.uv.x);
}
#endif
