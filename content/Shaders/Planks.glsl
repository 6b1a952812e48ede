// Wooden floor. uv in units; numbers = (width of a plank)
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

vec4 surface() {
    float plank = floor(uv.x / extra.x), across = fract(uv.x / extra.x) - .5;
    vec3 c = colour.rgb * (1. + (hash(vec2(plank, 3.)) - .5) * .12);
    c *= 1. - .06 * smoothstep(.5, .7, noise(vec2(uv.x * 3.5, uv.y * .5 + plank * 7.)));
    c = mix(c, colour.rgb * .70, smoothstep(.46, .49, abs(across)));
    vec3 N = normalize(normal);
    return vec4(matt(c, castShadow(N) * facingLamp(N)), 1.);
}
