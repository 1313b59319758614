// The floor of the backdrop: wide patches of two colours. A point's opacity says how strongly its ripples show.
#include "shared/distance.glsl"

uniform vec4 _Light;
uniform vec4 _Ripples;

#ifdef VERTEX
void move(inout Corner corner) {
    vec2 by = veil(corner.position);
    float patches = noise(corner.position.xz / 17.0);
    corner.color = vec4(veiled(mix(_Color.rgb, _Light.rgb, patches), by), _Ripples.a * (1.0 - by.x) * by.y);
    corner.uv.y = noise(corner.position.zx / 23.0);
}
#endif
