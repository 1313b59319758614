// The round puffs over a locked region. "uv2" holds the middle of a puff in its mesh. They breathe, and those nearer to the
// mesh's middle than "_Dissolve" rise and shrink to nothing.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"

uniform float _Dissolve = 0.0;

#ifdef VERTEX
void move(inout Corner corner) {
    vec3 outwards = corner.local - vec3(corner.uv2.x, 0, corner.uv2.y);
    float gone = smoothstep(0.0, 1.0, (_Dissolve * 1.4 - length(corner.uv2)) / 2.5);
    float breath = 0.06 * sin(time * 0.7 + corner.uv2.x * 2.3 + corner.uv2.y * 3.1);
    corner.position += outwards * ((1.0 + breath) * (1.0 - gone) - 1.0) + vec3(0, 0.9 * gone, 0);
    corner.normal = normalize(outwards);
}
#endif

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    float light = smoothstep(-0.1, 0.9, surface.normal.y + 0.3 * dot(surface.normal.xz, sun.xz));
    surface.isLit = false;
    surface.color = linear(mix(vec3(0.77, 0.81, 0.90) + (1.0 - _Color.b) * vec3(0.9, -0.1, -1.0), _Color.rgb, light));
}
#endif
