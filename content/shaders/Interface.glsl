// Everything of the interface that has no effect of its own.
#include "shared/interface.glsl"
