// Smoke, dust, leaves, confetti: they cover what lies behind them.
#include "shared/particle.glsl"

#ifdef FRAGMENT
void main() {
    pixel = particle();
}
#endif
