// Plaster wall of big soft bricks, laid out in the world. It stands far behind everything, but shadows fall on it as if it stood close.
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _Low = vec4(.557, .498, .839, 1.);      // colours low and high on the wall
uniform vec4 _High = vec4(.663, .608, .918, 1.);
uniform vec4 _Color_2_t = vec4(0.);                   // another colour for all of it, where its alpha is 1
uniform float _Closer = 0.;                           // by how much it seems to stand nearer
const vec2 BRICK = vec2(4.4, 2.2);

vec4 surface() {
    float row = floor(place.y / BRICK.y);
    vec2 p = vec2(place.x + mod(row, 2.) * BRICK.x * .5, place.y);
    vec2 f = (fract(p / BRICK) - .5) * BRICK, size = BRICK * .5 - .10;
    float d = roundBox(f, size, .45);
    vec2 slope = vec2(roundBox(f + vec2(.05, 0), size, .45) - d, roundBox(f + vec2(0, .05), size, .45) - d) / .05;

    vec3 c = mix(mix(_Low, _High, clamp((place.y + 8.) / 30., 0., 1.)).rgb, _Color_2_t.rgb, _Color_2_t.a);
    float own = hash(floor(p / BRICK));
    c *= (1. + (own - .5) * .07) * (own > .86 ? 1.05 : 1.);
    c *= 1. + smoothstep(-.22, -.02, d) * dot(normalize(slope + 1e-4), normalize(vec2(-.5, .8))) * .07;    // edge light
    c = mix(c, c * vec3(.86, .84, .92), smoothstep(-.02, .05, d));                                         // joint
    c *= mix(1.08, .80, smoothstep(.1, 1.25, length((place.xy - vec2(-5., 9.)) / vec2(19., 21.))));        // pool of light
    float lit = castShadow(seen + vec3(0, 0, _Closer), vec3(0, 0, 1));
    return vec4(mix(pow(c, vec3(1.2)) * COOL * .98, c, lit), 1.);
}
