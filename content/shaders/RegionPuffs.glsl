#pragma transparent
// The clouds over a locked region, each a picture that faces the viewer. The picture's grey says how much light a place gets.
// Those nearer to the region's middle than "_Dissolve" rise and fade away.
#ifndef PICTURE
#define PICTURE
#endif
#define MOVES
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _Middle;          // of the region, in the world
uniform float _Dissolve = 0.0;
uniform float _Glow = 0.0;     // how much golden light shines through from below

#ifdef VERTEX
const float pictures = 4.0;  // one below the other

void move(inout Corner corner) {
    vec3 middle = vec3(placeX.w, placeY.w, placeZ.w);
    float chance = hash(middle.xz * 7.0), far = distance(middle.xz, _Middle.xz);
    float gone = smoothstep(0.0, 1.0, (_Dissolve * 1.4 - far) / 2.5);
    vec2 size = vec2(placeX.x, placeY.y) * (1.0 + 0.03 * sin(time * 0.7 + 40.0 * chance)) * (1.0 + 0.4 * gone);
    vec3 drift = vec3(0.08 * sin(time * 0.3 + 30.0 * chance), 1.2 * gone, 0);
    corner.position = middle + drift + viewRight.xyz * (corner.local.x * size.x) + viewUp.xyz * (corner.local.y * size.y);
    corner.uv.y = (corner.uv.y + floor(chance * pictures)) / pictures;
    corner.color.a = 1.0 - gone;
}
#endif

#if defined(FRAGMENT) && !defined(SHADOW)
void paint(Point point, inout Surface surface) {
    vec2 cloud = texture(picture, point.uv).ra;
    float light = cloud.x / max(cloud.y, 0.001);
    float breath = 0.85 + 0.15 * sin(time * 1.6);
    vec3 shade = mix(_Color.rgb, vec3(1.0, 0.74, 0.30), _Glow * breath);
    surface.isLit = false;
    surface.color = linear(mix(shade, vec3(1.0, 0.995, 0.98), light));
    surface.opacity = cloud.y * point.color.a;
}
#endif
