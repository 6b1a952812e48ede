// Plain colour without light: skies and far things.
#pragma surface solid
#include "Surface.glsl"

vec4 surface() { return vec4(colour.rgb, 1.); }
