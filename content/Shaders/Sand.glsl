// The face of diggable sand: faint wavy layers, sparse grains, a pale lip and an ink line at every cut.
// numbers = (0 at a cut, 1 inside)
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _TintColor = vec4(1.);
uniform float _Lip = .30;       // how far the lip reaches in, as a part of the way from 0 to 1

vec4 surface() {
    vec3 c = mix(vec3(.99, .78, .44), vec3(1., .84, .54), noise(place.xy * vec2(.5, .9)));
    float layer = fract(place.y * .30 + .13 * sin(place.x * .55) + .04 * sin(place.x * 1.7));
    c *= 1. - .055 * smoothstep(.0, .04, layer) * smoothstep(.5, .46, layer);
    vec3 d = dots(place.xy * 1.5, .9);
    float grain = .05 + .07 * hash(d.yz + 2.);
    if (hash(d.yz) > .45) c = mix(c, hash(d.yz + 5.) > .4 ? c * .84 : vec3(1., .95, .76), smoothstep(grain, grain - .03, d.x));
    c = mix(c, vec3(1., .94, .74), smoothstep(_Lip, _Lip * .6, extra.x));
    c = mix(c, vec3(.42, .20, .30), smoothstep(_Lip * .32, _Lip * .24, extra.x));
    return vec4(mix(pow(c, vec3(1.15)) * vec3(.86, .74, .86), c, castShadow(vec3(0, 0, 1))) * _TintColor.rgb, 1.);
}
