// Striped wallpaper. uv in units; numbers = (width of a pair of stripes)
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

vec4 surface() {
    vec3 c = colour.rgb * mix(1., .955, smoothstep(.02, .0, abs(fract(uv.x / extra.x) - .5) - .25));
    vec3 N = normalize(normal);
    return vec4(mattRoom(c, mix(.62, 1., castShadow(N)) * facingLamp(N)), 1.);
}
