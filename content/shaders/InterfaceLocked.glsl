// The picture of something that is not won yet: its shape, and only a hint of what is on it.
#define PAINTS
#include "shared/interface.glsl"

uniform vec4 _ShadeColor = vec4(0.36, 0.36, 0.44, 1);

#ifdef FRAGMENT
void paint(Point point, inout vec4 color) {
    float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
    color.rgb = mix(_ShadeColor.rgb * color.a, vec3(grey), 0.16);
}
#endif
