// Images of the interface, as they are.
#pragma surface alpha joined
#include "Surface.glsl"

uniform sampler2D _MainTex;

vec4 surface() { return texture(_MainTex, uv) * colour; }
