// The isles of the backdrop and what travels between them.
#include "shared/distance.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    corner.color.rgb = veiled(sunlit(corner), veil(corner.position));
}
#elif !defined(SHADOW)
void main() {
    pixel = vec4(pointColor.rgb, 1);
}
#endif
