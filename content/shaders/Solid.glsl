// Everything that neither moves nor shines by itself: the colours of its corners, or a picture.
#include "shared/surface.glsl"
