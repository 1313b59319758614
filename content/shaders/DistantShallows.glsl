#pragma transparent
// The light ring around an isle of the backdrop.
#include "shared/distance.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    corner.color.rgb = veiled(corner.color.rgb, veil(corner.position));
}
#elif !defined(SHADOW)
void main() {
    pixel = vec4(pointColor.rgb, 1) * pointColor.a;
}
#endif
