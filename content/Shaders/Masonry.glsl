// What all walls of the puzzle share: two colours, soft stones, one pool of light. A wall stands far behind everything, but shadows fall on it
// as if it stood close. More contrast than this would fight with the pipes.
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _Low = vec4(.557, .498, .839, 1.);      // colours low and high on the wall
uniform vec4 _High = vec4(.663, .608, .918, 1.);
uniform vec4 _Color_2_t = vec4(0.);                   // another colour for all of it, where its alpha is 1
uniform float _Closer = 0.;                           // by how much it seems to stand nearer
uniform vec4 _Light = vec4(1.08, 1.08, 1.08, 1.);     // tint of the pool of light, and of what lies outside of it
uniform vec4 _Dark = vec4(.80, .80, .80, 1.);

// edge = distance to the edge of a stone, negative inside; slope = which way it grows; own = a number of each stone's, 0 to 1
vec4 masonry(float edge, vec2 slope, float own) {
    vec3 c = mix(mix(_Low, _High, clamp((place.y + 8.) / 30., 0., 1.)).rgb, _Color_2_t.rgb, _Color_2_t.a);
    c *= (1. + (own - .5) * .07) * (own > .86 ? 1.05 : 1.);
    c *= 1. + smoothstep(-.22, -.02, edge) * dot(normalize(slope + 1e-4), normalize(vec2(-.5, .8))) * .07;
    c = mix(c, c * vec3(.86, .84, .92), smoothstep(-.02, .05, edge));
    c *= mix(_Light, _Dark, smoothstep(.1, 1.25, length((place.xy - vec2(-5., 9.)) / vec2(19., 21.)))).rgb;
    c *= mix(1., .8, smoothstep(12., 36., abs(place.x)));    // beside the room, where only wide windows look, it steps back
    float lit = castShadow(seen + vec3(0, 0, _Closer), vec3(0, 0, 1));
    return vec4(mix(pow(c, vec3(1.2)) * COOL * .98, c, lit), 1.);
}
