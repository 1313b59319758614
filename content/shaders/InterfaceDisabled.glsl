// An icon that can't be used now.
#define PAINTS
#include "shared/interface.glsl"

#ifdef FRAGMENT
void paint(Point point, inout vec4 color) {
    float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
    color = vec4(mix(color.rgb, vec3(mix(grey, color.a * 0.62, 0.35)), 0.92), color.a) * 0.8;
}
#endif
