// Trees, bushes and grass in the wind: the second texture channel says how far each corner may sway.
#define MOVES
#include "shared/surface.glsl"
#include "shared/wind.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    corner.position += wind(corner.position) * corner.uv2.x;
}
#endif
