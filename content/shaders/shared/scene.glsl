// The uniforms that all shaders share.
layout(std140) uniform Scene {
    mat4 toClip;
    mat4 toShadow;
    mat4 toRoof;       // a shadow map too, from straight above
    vec4 eye;          // w is 0 in an orthographic view, whose eye is a direction
    vec4 viewRight;    // w: see "time"
    vec4 viewUp;
    vec4 viewForward;  // w: how far away the ground is in the middle of the picture
    vec4 sun;          // towards it; w: how much of it a shadow takes away
    vec4 sunColor;
    vec4 skyColor;
    vec4 groundColor;
    vec4 haze;         // w: its strength
    vec4 shadowMap;    // its texels on a side; how far apart two are in the world
    vec4 roofMap;
};

// The game's time in seconds. It wraps every 2260 pi, about 7100, because a float loses precision as it grows. The wrap is
// invisible as long as waves swing by multiples of 0.1 radians a second, and all else moves by multiples of 0.01.
#define time viewRight.w

// Colours are authored in sRGB; light adds up in linear space.
vec3 linear(vec3 color) {
    return color * (color * (color * 0.305306 + 0.682171) + 0.012523);
}

vec3 shown(vec3 light) {
    vec3 a = sqrt(max(light, 0.0)), b = sqrt(a), c = sqrt(b);
    return max(0.662003 * a + 0.684122 * b - 0.323584 * c - 0.022541 * light, 0.0);
}

float hash(vec2 p) {
    vec3 q = fract(vec3(p.xyx) * 0.1031);
    q += dot(q, q.yzx + 33.33);
    return fract((q.x + q.y) * q.z);
}

// The half keeps whole numbers off the edge, where a division may round either way.
vec2 wrap(vec2 cell) {
    return cell - 71.0 * floor((cell + 0.5) / 71.0);
}

// Soft hills between 0 and 1, one to a unit. They repeat after 71, which is how far 0.01 a second leads until time begins anew.
float noise(vec2 p) {
    vec2 f = fract(p), a = wrap(floor(p)), b = wrap(floor(p) + 1.0);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(a), hash(vec2(b.x, a.y)), f.x), mix(hash(vec2(a.x, b.y)), hash(b), f.x), f.y);
}
