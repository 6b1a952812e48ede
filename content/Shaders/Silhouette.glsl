// Of a picture only its outline, in one flat colour: a riddle.
#pragma surface alpha joined
#include "Surface.glsl"

uniform sampler2D _MainTex;

vec4 surface() { return colour * texture(_MainTex, uv).a; }
