// A soft ellipse of colour: contact shadow, blush, dark corner. numbers = (strength, 1 = falls off faster, as light does)
#pragma surface alpha
#include "Surface.glsl"

vec4 surface() {
    float d = length(uv), glow = max(0., 1. - d);
    return vec4(colour.rgb, 1.) * extra.x * mix(smoothstep(1., .15, d), glow * glow, extra.y);
}
