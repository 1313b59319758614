// Sparks and glimmer: they only add light.
#include "shared/particle.glsl"

#ifdef FRAGMENT
void main() {
    pixel = vec4(particle().rgb, 0);
}
#endif
