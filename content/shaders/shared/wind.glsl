// Gusts that run over the land; how far a corner sways stands in its second texture channel.
vec3 wind(vec3 position) {
    float gust = 0.5 + 0.5 * sin(dot(position.xz, vec2(0.55, 0.35)) - time * 0.9);
    float sway = sin(dot(position.xz, vec2(2.1, 1.7)) - time * 2.3) + 0.5 * sin(dot(position.zx, vec2(3.7, 4.3)) + time * 3.1);
    return vec3(0.8, -0.15, 0.5) * (0.35 + gust) * sway * 0.5;
}
