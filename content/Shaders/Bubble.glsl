// A soap bubble on a card.
#pragma surface alpha
#include "Surface.glsl"

vec4 surface() {
    float d = length(uv);
    float shine = smoothstep(.20, .12, length((uv - vec2(-.42, .46)) * vec2(1., 1.4))), small = smoothstep(.12, .06, length(uv - vec2(.45, -.42)));
    vec3 skin = mix(vec3(.80, .95, 1.), vec3(1., .80, .96), smoothstep(-.8, .8, uv.x + uv.y * .6));
    float a = max(max(shine, small * .8), .14 + .62 * smoothstep(.62, .98, d)) * smoothstep(1., .94, d);
    return vec4(mix(skin, vec3(1.), max(shine, small)), 1.) * a;
}
