// Letters of glass that fill with water from below: _Full says how far.
#define OWN_PAINT
#include "Text.glsl"
#include "Light.glsl"
#include "Liquid.glsl"

uniform float _Full = .5;

vec3 paintOf(float down) {
    float x = place.x;
    float above = 1. - down - _Full * 1.1 + .035 * sin(x * 1.7 + time * 2.6) + .02 * sin(x * 4.1 - time * 3.7);
    vec3 wet = liquid(LIQUIDS[0], vec2(x * .9, 1.2 - down * 2.), time * .35).rgb;
    vec3 dry = mix(_Top.rgb, _Bottom.rgb, down);
    return mix(mix(wet, vec3(1.), smoothstep(-.07, -.03, above)), dry, smoothstep(-.01, .01, above));
}
