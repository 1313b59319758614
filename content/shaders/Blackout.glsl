// Darkens everything but some soft holes, each given by its left and lower edge, width and height, as parts of the node.
// Smoothness 1 is hidden, 0 is dark with sharp holes.
#define PAINTS
#include "shared/interface.glsl"

uniform float _Smoothness = 1.0;
uniform vec4 _Hole0;
uniform vec4 _Hole1;
uniform vec4 _Hole2;
uniform vec4 _Hole3;
uniform vec4 _Hole4;
uniform vec4 _Hole5;
uniform vec4 _Hole6;
uniform vec4 _Hole7;

#ifdef FRAGMENT
// How far outside a hole a point lies, in heights of the node; the corners are round.
float outside(vec2 p, vec4 hole, vec2 stretch) {
    vec2 reach = hole.zw * 0.5 * stretch;
    float radius = min(0.03, min(reach.x, reach.y));
    vec2 away = abs((p - hole.xy - hole.zw * 0.5) * stretch) - reach + radius;
    return length(max(away, 0.0)) + min(max(away.x, away.y), 0.0) - radius;
}

void paint(Point point, inout vec4 color) {
    vec2 stretch = vec2(length(vec2(dFdx(point.nodeUv.y), dFdy(point.nodeUv.y))) / length(vec2(dFdx(point.nodeUv.x), dFdy(point.nodeUv.x))), 1);
    vec4 holes[8] = vec4[](_Hole0, _Hole1, _Hole2, _Hole3, _Hole4, _Hole5, _Hole6, _Hole7);
    float distance = _Hole0.z > 0.0 ? outside(point.nodeUv, _Hole0, stretch) : 1e3;

    // Most veils have one hole, and they cover the whole screen.
    if (_Hole1.z > 0.0)
        for (int i = 1; i < 8; i++)
            if (holes[i].z > 0.0)
                distance = min(distance, outside(point.nodeUv, holes[i], stretch));

    float softness = 0.004 + 0.6 * _Smoothness;
    color *= smoothstep(0.0, softness, distance) * (1.0 - _Smoothness * _Smoothness);
}
#endif
