// Water: broad slow colours, ripples that catch the sun, a pale edge where the second texture channel reaches 1.
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _DeepColor = vec4(0.16, 0.42, 0.58, 1);
uniform vec4 _FoamColor = vec4(0.93, 0.97, 0.96, 1);

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    vec2 p = point.position.xz;
    float deep = noise(p * 1.3 + vec2(time * 0.06, -time * 0.04));
    surface.color = mix(surface.color, linear(_DeepColor.rgb), 0.25 + 0.3 * deep);

    vec2 slope = vec2(
        noise(p * 9.0 + vec2(time * 0.7, 0)) - noise(p * 9.0 + vec2(0.35 + time * 0.7, 0)),
        noise(p * 11.0 - vec2(0, time * 0.6)) - noise(p * 11.0 - vec2(0, 0.35 + time * 0.6)));
    surface.normal = normalize(surface.normal + vec3(slope.x, 0, slope.y) * 0.35);
    surface.shine = 1.4;

    float sparkle = noise(p * 16.0 + time * 0.5) * noise(p * 13.0 - time * 0.4);
    surface.glow = vec3(1.0, 0.95, 0.8) * smoothstep(0.62, 0.8, sparkle) * 0.7;

    float edge = point.uv2.x + 0.12 * sin(time * 1.3 + 6.0 * noise(p * 2.0)) * point.uv2.x;
    surface.color = mix(surface.color, linear(_FoamColor.rgb), smoothstep(0.78, 0.95, edge) * 0.7);
}
#endif
