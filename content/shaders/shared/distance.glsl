// The world far below the board. It is lit and veiled for each corner, without shadows, so that its pixels cost next to nothing.
#define MOVES
#define DRAWS_PIXELS
#include "shared/surface.glsl"

uniform vec4 _Mist = vec4(0.66, 0.84, 0.86, 1);

const float floorDepth = 26.0;

// x: how much mist lies before a place, more towards the top of the picture. y: how much of it is left; it has gone before half
// of the backdrop's period.
vec2 veil(vec3 position) {
    float focus = (eye.y + floorDepth) / max(-viewForward.y, 0.2);
    vec3 fromEye = position - eye.xyz;
    float mist = mix(0.32, 0.86, smoothstep(0.75, 1.9, dot(fromEye, viewForward.xyz) / focus));
    return vec2(mist, 1.0 - smoothstep(78.0, 104.0, length((fromEye - viewForward.xyz * focus).xz)));
}

vec3 veiled(vec3 color, vec2 by) {
    return mix(haze.rgb, mix(color, _Mist.rgb, by.x), by.y);
}

vec3 sunlit(Corner corner) {
    vec3 light = sunColor.rgb * max(0.0, (dot(corner.normal, sun.xyz) + 0.12) / 1.12) + mix(groundColor.rgb, skyColor.rgb, corner.normal.y * 0.5 + 0.5);
    return shown(min(linear(corner.color.rgb) * (light + 0.16), 1.0));
}
