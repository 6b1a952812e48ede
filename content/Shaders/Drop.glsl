// A particle of loose liquid: a soft round spot, 1.8 times as wide as the drop that is seen. A camera adds them up in a texture
// that holds sums, and a sheet with the shader "Pool" makes a liquid of it.
#pragma surface add joined
#include "Surface.glsl"

vec4 surface() {
    vec2 d = uv * 2. - 1.;
    float k = max(0., 1. - dot(d, d));
    return colour * k * k;
}
