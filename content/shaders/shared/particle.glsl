// Small pictures that face the camera; soft round dots where the material has none.
#include "shared/scene.glsl"

uniform vec4 _Color;

#ifdef VERTEX
layout(location = 0) in vec3 place;
layout(location = 1) in float size;
layout(location = 2) in float rotation;
layout(location = 3) in vec4 color;  // the bytes are in reverse order

out vec2 pointUv;
out vec4 pointColor;

void main() {
    vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
    float turn = radians(rotation);
    vec2 p = mat2(cos(turn), -sin(turn), sin(turn), cos(turn)) * (corner - 0.5) * size;
    pointUv = corner;
    pointColor = color.abgr * _Color;
    gl_Position = toClip * vec4(place + viewRight.xyz * p.x + viewUp.xyz * p.y, 1);
}
#else
in vec2 pointUv;
in vec4 pointColor;
out vec4 pixel;

#ifdef PICTURE
uniform sampler2D picture;
#endif

// Multiplied with its opacity, as everything that is blended.
vec4 particle() {
    vec4 color = vec4(pointColor.rgb * pointColor.a, pointColor.a);
#ifdef PICTURE
    return color * texture(picture, pointUv);
#else
    return color * (1.0 - smoothstep(0.15, 0.5, length(pointUv - 0.5)));
#endif
}
#endif
