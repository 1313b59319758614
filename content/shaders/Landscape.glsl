// The land and all that stands and lives on it. The second texture channel says how far a corner sways in the wind, and
// from 1 on what else it does: 1 rises as smoke, 2 flies as a bird, 3 turns as the sails of a mill. Those things have all
// their corners in one place; the first texture channel tells where they belong.
#define MOVES
#include "shared/surface.glsl"
#include "shared/wind.glsl"

#ifdef VERTEX
void rise(inout Corner corner) {
    float age = fract(corner.uv.x + time * 0.22);
    float size = corner.uv.y * sqrt(age) * (1.0 - smoothstep(0.6, 1.0, age));
    corner.position += vec3(0.16, 0.36, 0.1) * age + 0.03 * vec3(sin(time + age * 7.0), 0, cos(time + age * 5.0)) + corner.normal * size;
}

void fly(inout Corner corner, float phase) {
    float way = time * 0.5 + phase * 6.0;
    vec3 ahead = vec3(-sin(way), 0, cos(way)), aside = vec3(cos(way), 0, sin(way));
    float flap = sin(time * 9.0 + phase * 40.0) * smoothstep(-0.4, 0.6, sin(time * 1.3 + phase * 9.0));
    corner.position += aside * (0.5 + corner.uv.x) + ahead * corner.uv.y;
    corner.position.y += abs(corner.uv.x) * (0.35 + 0.6 * flap) + 0.05 * sin(way * 2.0);
}

#ifndef SHADOW
uniform float _ExtraTurn = 0.0;  // in radians, of a mill that was tapped
#endif

void turn(inout Corner corner) {
    vec3 aside = normalize(cross(vec3(0, 1, 0), corner.normal));
    float angle = time * 0.8;
#ifndef SHADOW
    angle += _ExtraTurn;
#endif
    float s = sin(angle), c = cos(angle);
    corner.position += aside * (corner.uv.x * c - corner.uv.y * s) + vec3(0, corner.uv.x * s + corner.uv.y * c, 0);
}

#ifndef SHADOW
// Set for tiles beside the board. They move about, so they keep their own colours.
uniform vec4 _TexTransform2D = vec4(0);

// The land is a little lighter here and darker there, whatever tiles it is made of, and what sways shines in the gusts.
void shade(inout Corner corner) {
    vec2 p = corner.position.xz;
    float patches = noise(p * 0.45) - 0.5 + 0.5 * (noise(p * 1.7) - 0.5);
    float gust = smoothstep(0.3, 1.0, sin(dot(p, vec2(0.55, 0.35)) * 2.0 - time * 0.9));
    corner.color.rgb *= 1.0 + vec3(0.16, 0.13, 0.06) * patches + min(corner.uv2.x * 5.0, 0.1) * gust;
}
#endif

void move(inout Corner corner) {
    if (corner.uv2.y < 0.5) {
        corner.position += wind(corner.position) * corner.uv2.x;
#ifndef SHADOW
        if (_TexTransform2D.zw == vec2(0))
            shade(corner);
#endif
    } else if (corner.uv2.y < 1.5) {
        rise(corner);
    } else if (corner.uv2.y < 2.5) {
        fly(corner, corner.uv2.x);
    } else {
        turn(corner);
    }
}
#endif
