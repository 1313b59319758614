#pragma two-sided
// Birds and balloons below the land. The second texture channel says how far a corner flaps, and the phase of its bird.
#include "shared/distance.glsl"

#ifdef VERTEX
void move(inout Corner corner) {
    float phase = corner.uv2.y * 40.0;
    float beating = smoothstep(-0.5, 0.4, sin(time * 0.7 + phase * 0.05));
    corner.position.y += corner.uv2.x * beating * sin(time * 7.0 + phase) + 0.06 * sin(time * 0.6 + phase);
    float deep = 0.15 + 0.4 * smoothstep(0.0, floorDepth, -corner.position.y);
    corner.color.rgb = mix(haze.rgb, sunlit(corner), (1.0 - deep) * veil(corner.position).y);
}
#elif !defined(SHADOW)
void main() {
    pixel = vec4(pointColor.rgb, 1);
}
#endif
