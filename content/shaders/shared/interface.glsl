// Flat pictures and letters of the interface. An effect file may say  #define PAINTS  before it includes this one, and give
//   void paint(Point point, inout vec4 color)   whose colour is multiplied with its opacity
#include "shared/scene.glsl"

uniform mat4 canvasToClip;
uniform vec4 clip;
uniform vec4 _Color;

struct Point {
    vec2 position;  // on the canvas
    vec2 uv;
    vec2 nodeUv;
};

#ifdef VERTEX
layout(location = 0) in vec3 cornerPosition;
layout(location = 1) in vec2 cornerUv;
layout(location = 2) in vec2 cornerNodeUv;
layout(location = 3) in vec4 cornerColor;  // the bytes are in reverse order

out vec2 pointPosition;
out vec2 pointUv;
out vec2 pointNodeUv;
out vec4 pointColor;

void main() {
    pointPosition = cornerPosition.xy;
    pointUv = cornerUv;
    pointNodeUv = cornerNodeUv;
    pointColor = cornerColor.abgr * _Color;
    pointColor.rgb *= pointColor.a;
    gl_Position = canvasToClip * vec4(cornerPosition, 1);
}
#else
in vec2 pointPosition;
in vec2 pointUv;
in vec2 pointNodeUv;
in vec4 pointColor;
out vec4 pixel;

uniform sampler2D picture;

#ifdef PAINTS
void paint(Point point, inout vec4 color);
#endif

void main() {
    if (any(lessThan(pointPosition, clip.xy)) || any(greaterThan(pointPosition, clip.zw)))
        discard;
    pixel = texture(picture, pointUv) * pointColor;
#ifdef PAINTS
    paint(Point(pointPosition, pointUv, pointNodeUv), pixel);
#endif
}
#endif
