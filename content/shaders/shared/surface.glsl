// Solid things in the light of the sun and the sky. An effect file may say, before it includes this one:
//   #define MOVES   and give  void move(inout Corner corner)   for the vertex stage
//   #define PAINTS  and give  void paint(Point point, inout Surface surface)
//   #define DRAWS_PIXELS  and give its own  void main()  for the fragment stage, unless SHADOW is defined
#include "shared/shadow.glsl"

uniform vec4 _Color;
uniform vec4 _Highlight = vec4(1, 0.93, 0.7, 0);  // the opacity says how strong it is
uniform float _Grey = 0.0;

struct Corner {
    vec3 position;  // in the world
    vec3 normal;
    vec3 local;     // in the mesh
    vec4 color;
    vec2 uv;
    vec2 uv2;
};

struct Point {
    vec3 position;
    vec3 local;
    vec4 color;
    vec2 uv;
    vec2 uv2;
};

struct Surface {
    vec3 color;      // linear
    float opacity;
    float covering;  // 1 hides what lies behind by its opacity, 0 only adds light to it
    vec3 normal;
    vec3 glow;
    bool isLit;      // otherwise its colour is shown as it is
};

#ifdef VERTEX
layout(location = 0) in vec3 cornerPosition;
layout(location = 1) in vec3 cornerNormal;
layout(location = 2) in vec4 cornerColor;
layout(location = 3) in vec2 cornerUv;
layout(location = 4) in vec2 cornerUv2;
layout(location = 5) in vec4 placeX;
layout(location = 6) in vec4 placeY;
layout(location = 7) in vec4 placeZ;
layout(location = 8) in vec4 placeColor;  // the bytes are in reverse order

#ifndef SHADOW
out vec3 pointPosition;
out vec3 pointLocal;
out vec4 pointColor;
out vec2 pointUv;
out vec2 pointUv2;
out vec3 pointNormal;
out vec3 pointShadow;
out vec3 pointRoof;
#endif

#ifdef MOVES
void move(inout Corner corner);
#endif

void main() {
    vec4 at = vec4(cornerPosition, 1);
    vec3 x = vec3(placeX.x, placeY.x, placeZ.x), y = vec3(placeX.y, placeY.y, placeZ.y), z = vec3(placeX.z, placeY.z, placeZ.z);
    Corner corner = Corner(
        vec3(dot(placeX, at), dot(placeY, at), dot(placeZ, at)),
        normalize(cross(y, z) * cornerNormal.x + cross(z, x) * cornerNormal.y + cross(x, y) * cornerNormal.z),
        cornerPosition, cornerColor * placeColor.abgr, cornerUv, cornerUv2);
#ifdef MOVES
    move(corner);
#endif
#ifndef SHADOW
    pointPosition = corner.position;
    pointLocal = corner.local;
    pointColor = corner.color;
    pointUv = corner.uv;
    pointUv2 = corner.uv2;
    pointNormal = corner.normal;
    // Offset along the normal, so that a surface doesn't shadow itself.
    float slope = 1.0 - clamp(dot(corner.normal, sun.xyz), 0.0, 1.0);
    pointShadow = (toShadow * vec4(corner.position + corner.normal * shadowMap.y * (1.0 + 3.0 * slope), 1)).xyz;
    // Sample the sky light slightly in front of a wall.
    pointRoof = (toRoof * vec4(corner.position + corner.normal * roofMap.y * (4.0 - 3.0 * abs(corner.normal.y)), 1)).xyz;
#endif
    gl_Position = toClip * vec4(corner.position, 1);
}
#endif

#ifdef FRAGMENT
#ifdef SHADOW
void main() {
}
#else
in vec3 pointPosition;
in vec3 pointLocal;
in vec4 pointColor;
in vec2 pointUv;
in vec2 pointUv2;
in vec3 pointNormal;
in vec3 pointShadow;
in vec3 pointRoof;
out vec4 pixel;

#ifdef PICTURE
uniform sampler2D picture;
#endif
#ifdef PAINTS
void paint(Point point, inout Surface surface);
#endif

// Colours stay as they were picked; only what is brighter than the screen bends towards white.
vec3 exposed(vec3 light) {
    vec3 over = max(light - 0.7, 0.0);
    return min(light, 0.7) + over / (1.0 + over / 0.3);
}

vec3 lit(Surface surface) {
    float grey = dot(surface.color, vec3(0.3, 0.6, 0.1));
    surface.color = mix(surface.color, vec3(grey * 0.55 + 0.16), _Grey);

    float facing = dot(surface.normal, sun.xyz);
    float direct = max(0.0, (facing + 0.12) / 1.12) * sunlight(pointShadow);
    vec3 light = sunColor.rgb * direct + mix(groundColor.rgb, skyColor.rgb, surface.normal.y * 0.5 + 0.5) * skylight(pointRoof);
    vec3 result = surface.color * light + surface.glow;
    float wave = 0.75 + 0.25 * sin(time * 4.0);
    return result + linear(_Highlight.rgb) * _Highlight.a * wave * (0.35 + 0.65 * grey);
}

#ifndef DRAWS_PIXELS
void main() {
    Point point = Point(pointPosition, pointLocal, pointColor, pointUv, pointUv2);
    vec4 color = pointColor * _Color;
#ifdef PICTURE
    vec4 texel = texture(picture, pointUv);
    color *= vec4(texel.rgb / max(texel.a, 0.001), texel.a);
#endif
    Surface surface = Surface(linear(color.rgb), color.a, 1.0, normalize(pointNormal), vec3(0), true);
#ifdef PAINTS
    paint(point, surface);
#endif
    vec3 seen = shown(surface.isLit ? exposed(lit(surface)) : surface.color);
    float far = dot(pointPosition - eye.xyz, viewForward.xyz) / viewForward.w;
    seen = mix(seen, haze.rgb, haze.w * smoothstep(0.95, 1.9, far));
    pixel = vec4(seen, surface.covering) * surface.opacity;
}
#endif
#endif
#endif
