#pragma transparent
// A cloud of the backdrop, or its shadow. The picture's grey leads from the material's colour to the light of the sun.
#ifndef PICTURE
#define PICTURE
#endif
#include "shared/distance.glsl"

uniform float _Lit = 1.0;  // 0 for a shadow, which is blurred

#ifdef VERTEX
void move(inout Corner corner) {
    vec2 by = veil(corner.position);
    corner.color = vec4(mix(vec3(1), shown(sunColor.rgb / sunColor.r), 0.1), _Color.a * by.y * min(1.0, 1.35 - by.x));
}
#elif !defined(SHADOW)
void main() {
    vec2 cloud = texture(picture, pointUv, 3.3 * (1.0 - _Lit)).ra;
    pixel = vec4(_Color.rgb * cloud.y + (pointColor.rgb - _Color.rgb) * cloud.x * _Lit, cloud.y) * pointColor.a;
}
#endif
