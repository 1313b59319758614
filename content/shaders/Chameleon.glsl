// Land that has not taken a cover yet: scales through which colours wander, and props that turn into one another.
// The second texture channel tells the parts apart by its y: 0 the ground, 1 a prop, 2 the animal's skin, 3 what keeps its colour.
// For a prop, its x is the moment of its turn, from 0 to 1, and the first channel is the place of its foot in the mesh.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"

// The same in every biome, so that a player knows the tile at once.
const vec3 gold = vec3(0.97, 0.8, 0.38), green = vec3(0.53, 0.74, 0.3), blue = vec3(0.25, 0.64, 0.8);
const vec3 violet = vec3(0.57, 0.4, 0.87), coral = vec3(0.95, 0.45, 0.4);

const float propsAtASide = 3.0;

#ifdef VERTEX
void move(inout Corner corner) {
    if (abs(corner.uv2.y - 1.0) > 0.5)
        return;

    float age = fract(time * 0.13 + corner.uv2.x) * propsAtASide;
    float size = smoothstep(0.0, 0.2, age) * (1.0 - smoothstep(1.0, 1.2, age));
    vec3 fromFoot = corner.local - vec3(corner.uv.x, 0, corner.uv.y);
    corner.position -= vec3(dot(placeX.xyz, fromFoot), dot(placeY.xyz, fromFoot), dot(placeZ.xyz, fromFoot)) * (1.0 - size);
}
#endif

#if defined(FRAGMENT) && !defined(SHADOW)
// Once through the five colours for each whole number.
vec3 hue(float way) {
    float at = fract(way) * 5.0;
    vec3 color = mix(gold, green, smoothstep(0.0, 1.0, at));
    color = mix(color, blue, smoothstep(1.0, 2.0, at));
    color = mix(color, violet, smoothstep(2.0, 3.0, at));
    color = mix(color, coral, smoothstep(3.0, 4.0, at));
    return mix(color, gold, smoothstep(4.0, 5.0, at));
}

// The scales are hexagons around the middle of the tile, so they go on over all of its pieces, however those are turned.
vec3 scales(vec2 local) {
    const vec2 apart = vec2(1.0, 1.7320508);
    const float across = 4.0 / 0.8660254;
    vec2 p = local * across;
    vec2 one = mod(p, apart) - apart * 0.5, other = mod(p - apart * 0.5, apart) - apart * 0.5;
    vec2 inScale = dot(one, one) < dot(other, other) ? one : other;
    float toEdge = 0.5 - max(abs(inScale.x), dot(abs(inScale), apart * 0.5));
    vec3 color = mix(hue(length(p - inScale) * 0.15 - time * 0.09), vec3(1), 0.2 + 0.45 * toEdge);
    return mix(vec3(0.99, 0.97, 0.93), color, smoothstep(0.0, 0.03 + fwidth(p.x) + fwidth(p.y), toEdge));
}

void paint(Point point, inout Surface surface) {
    vec3 ground = scales(point.local.xz);
    if (point.uv2.y < 0.5)
        surface.color *= linear(ground);
    else if (abs(point.uv2.y - 2.0) < 0.5)
        surface.color *= linear(mix(green * vec3(0.62, 1.0, 0.9), hue(point.uv2.x - time * 0.09), 0.5 + 0.5 * sin(point.uv2.x * 44.0)));
}
#endif
