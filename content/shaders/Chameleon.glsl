// Land that has not taken a cover yet: scales through which the colours of the covers wander, and props that turn into one another.
// The second texture channel tells the parts apart by its y: 0 the ground, 1 a prop, 2 the animal's skin, 3 what keeps its colour.
// For a prop, its x is the moment of its turn, from 0 to 1, and the first channel is the place of its foot in the mesh.
#define MOVES
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _Crop = vec4(0.95, 0.82, 0.48, 1);
uniform vec4 _Leaf = vec4(0.53, 0.71, 0.3, 1);
uniform vec4 _Water = vec4(0.25, 0.62, 0.75, 1);
uniform vec4 _Crystal = vec4(0.55, 0.4, 0.85, 1);
uniform vec4 _Roof = vec4(0.86, 0.42, 0.27, 1);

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
    vec3 color = mix(_Crop.rgb, _Leaf.rgb, smoothstep(0.0, 1.0, at));
    color = mix(color, _Water.rgb, smoothstep(1.0, 2.0, at));
    color = mix(color, _Crystal.rgb, smoothstep(2.0, 3.0, at));
    color = mix(color, _Roof.rgb, smoothstep(3.0, 4.0, at));
    return mix(color, _Crop.rgb, smoothstep(4.0, 5.0, at));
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
        surface.color *= linear(mix(_Leaf.rgb * vec3(0.62, 1.0, 0.9), hue(point.uv2.x - time * 0.09), 0.5 + 0.5 * sin(point.uv2.x * 44.0)));
}
#endif
