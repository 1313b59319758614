// Water: paler where it is shallow, ripples that catch the sun, a line of foam along the shore. The second texture channel
// rises to 1 at the shore.
#define PAINTS
#include "shared/surface.glsl"

uniform vec4 _DeepColor = vec4(0.25, 0.52, 0.62, 1);
uniform vec4 _FoamColor = vec4(0.96, 0.97, 0.93, 1);

#ifdef FRAGMENT
void paint(Point point, inout Surface surface) {
    vec2 p = point.position.xz;
    float shore = point.uv2.x;
    float swell = noise(p * 3.0 + vec2(time * 0.12, -time * 0.08));
    surface.color = mix(linear(_DeepColor.rgb), surface.color, smoothstep(0.05, 0.85, shore + 0.25 * (swell - 0.5)));

    vec2 slope = vec2(
        noise(p * 14.0 + vec2(time * 0.8, 0)) - noise(p * 14.0 + vec2(0.4 + time * 0.8, 0)),
        noise(p * 17.0 - vec2(0, time * 0.7)) - noise(p * 17.0 - vec2(0, 0.4 + time * 0.7)));
    // From far away the ripples would be finer than the picture.
    float closeness = clamp(16.0 / viewForward.w, 0.15, 1.0);
    surface.normal = normalize(surface.normal + vec3(slope.x, 0, slope.y) * 0.3 * closeness);
    vec3 toEye = normalize(eye.xyz - point.position * eye.w);
    float glint = 0.25 * pow(max(0.0, dot(surface.normal, normalize(toEye + sun.xyz))), 60.0);

    float twinkle = noise(p * 46.0 + time * 0.9) * noise(p * 37.0 - time * 0.7);
    surface.glow = vec3(1.0, 0.93, 0.75) * (glint + smoothstep(0.66, 0.8, twinkle) * smoothstep(0.45, 0.8, swell) * closeness);

    float wash = shore + 0.03 * sin(time * 1.1 + 14.0 * noise(p * 3.0));
    surface.color = mix(surface.color, linear(_FoamColor.rgb), smoothstep(0.90, 0.96, wash) * 0.75);
}
#endif
