// For the shaders of cover waves and their marks.

// What is moved this way keeps its place in the picture, and comes out from behind trees and houses.
vec3 towardsEye(vec3 place) {
    return eye.w > 0.5 ? normalize(eye.xyz - place) : -viewForward.xyz;
}

#ifdef FRAGMENT
float inside(float radius, float edge) {
    return clamp((edge - radius) / max(fwidth(radius), 0.001) + 0.5, 0.0, 1.0);
}

// A gold coin with a star and a white edge, on a square that runs from -1 to 1.
void paintCoin(vec2 p, inout Surface surface) {
    float radius = length(p), face = length(p - vec2(0, 0.05));
    float turn = abs(mod(atan(p.x, p.y - 0.03) + 0.6283, 1.2566) - 0.6283);
    float star = length(p - vec2(0, 0.03)) * cos(turn - 1.1) / cos(1.1);
    vec3 color = vec3(1, 0.99, 0.94);
    color = mix(color, vec3(0.87, 0.55, 0.1), inside(radius, 0.86));
    color = mix(color, vec3(1, 0.78, 0.24), inside(face, 0.78));
    color = mix(color, vec3(0.95, 0.65, 0.14), inside(face, 0.6));
    color = mix(color, vec3(1, 0.92, 0.62), inside(star, 0.5));
    surface.color = linear(color);
    surface.opacity = inside(radius, 0.97);
}
#endif
