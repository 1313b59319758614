#include "shared/scene.glsl"

uniform sampler2DShadow shadows;
uniform sampler2DShadow roofs;
uniform float shadowShare;

// The share of light that arrives at a place of a map, softened over some texels. The GPU compares four of them in each sample,
// and the places between them are chosen so that the samples add up to a tent filter.
float arriving(vec3 at) {
    vec2 place = at.xy * shadowMap.x;
    vec2 corner = floor(place + 0.5);
    vec2 s = place + 0.5 - corner;
    vec2 w[3] = vec2[](4.0 - 3.0 * s, vec2(7.0), 1.0 + 3.0 * s);
    vec2 p[3] = vec2[]((3.0 - 2.0 * s) / w[0] - 2.5, (3.0 + s) / w[1] - 0.5, s / w[2] + 1.5);
    float light = 0.0;
    for (int y = 0; y < 3; y++)
        for (int x = 0; x < 3; x++)
            light += w[x].x * w[y].y * texture(shadows, vec3((corner + vec2(p[x].x, p[y].y)) / shadowMap.x, at.z));
    return light / 144.0;
}

// The same with fewer samples.
float arrivingFromSky(vec3 at) {
    vec2 place = at.xy * roofMap.x;
    vec2 corner = floor(place + 0.5);
    vec2 s = place + 0.5 - corner;
    vec2 w[2] = vec2[](3.0 - 2.0 * s, 1.0 + 2.0 * s);
    vec2 p[2] = vec2[]((2.0 - s) / w[0] - 1.5, s / w[1] + 0.5);
    float light = 0.0;
    for (int y = 0; y < 2; y++)
        for (int x = 0; x < 2; x++)
            light += w[x].x * w[y].y * texture(roofs, vec3((corner + vec2(p[x].x, p[y].y)) / roofMap.x, at.z));
    return light / 16.0;
}

float sunlight(vec3 at) {
    float strength = sun.w * shadowShare;
    return strength == 0.0 ? 1.0 : 1.0 - strength * (1.0 - arriving(at));
}

// How open the sky is above a place: less between trees and at the foot of walls.
float skylight(vec3 at) {
    return sun.w == 0.0 ? 1.0 : 1.0 - 0.75 * (1.0 - arrivingFromSky(at));
}
