// Loose liquid: one sheet in front of the scene cuts the summed spots at a half and lights their slope.
// The camera that drew the spots must see what the one that draws this sheet sees.
#pragma surface alpha
#include "Surface.glsl"
#include "Light.glsl"
#include "Liquid.glsl"

uniform sampler2D _MainTex;
uniform vec4 _BackColor = vec4(0.);     // what the sums began with: it shines through the edge
uniform float _Width = 1.;              // of the picture of the spots, in virtual screens

// rgb = colours times strength, a = strength. The slope is measured over a distance of e.
vec4 field(vec2 offset) {
    vec4 p = projection * vec4(seen + vec3(offset, 0), 1.);
    vec2 at = p.xy / p.w * extent.xy / vec2(_Width, 1.);
    if (max(abs(at.x), abs(at.y)) > 1.) return vec4(0);    // no spots were drawn there
    vec4 sum = texture(_MainTex, vec2(.5) + .5 * at * vec2(1, -sign(projection[1][1]))) - vec4(_BackColor.rgb, 0.);
    return extent.x > 1.01 ? sum * smoothstep(1., .94, abs(at.x)) : sum;    // where a wide window sees that edge, drops grow thin instead of being cut
}

// Where two liquids meet, their sum is a grey that is neither. There the purest colour around is taken.
vec3 bodyOf(vec4 here, vec2 lift) {
    vec3 body = here.rgb / here.a;
    float least = mixedness(body);
    int looks = least < .12 ? 0 : 12;    // as a number of rounds: a processor that paints leaves a loop early, but never a function
    for (int i = 0; i < looks; i++) {
        float turn = float(i) * .5236;
        vec4 near = field(lift + vec2(cos(turn), sin(turn)) * .9 * unit);
        float mixed = near.a < .3 ? 9. : mixedness(near.rgb / near.a);
        if (mixed < least) { least = mixed; body = near.rgb / near.a; }
    }
    return body;
}

// Flames stand on burning liquid: how far down it is seen here.
float tongue() {
    vec4 below = field(vec2(0, -.6 * unit));
    if (below.a < .5 || patternOf(below.rgb / below.a) != FIRE) return 0.;
    float x = place.x * .85 + .22 * sin(time * 3.1 + place.y * 1.7) + .12 * sin(place.x * 3. + time * 2.);
    float peak = 1. - abs(2. * fract(x) - 1.);
    return peak * (.35 + .65 * peak) * (.5 + 1.7 * noise(vec2(floor(x) * 3.7, time * 2.2)));
}

vec4 surface() {
    vec4 here = field(vec2(0));
    vec2 lift = vec2(0);
    if (here.a < 1.2) {
        lift.y = -tongue() * unit;
        vec4 lifted = field(lift);
        if (lifted.a > here.a) here = lifted; else lift.y = 0.;
    }
    float f = here.a;
    if (f < .40) CUT;
    float e = .07 * unit;
    vec2 slope = vec2(field(lift + vec2(e, 0)).a - field(lift - vec2(e, 0)).a, field(lift + vec2(0, e)).a - field(lift - vec2(0, e)).a);
    vec3 N = normalize(vec3(-slope * 3.2 * smoothstep(1.15, .5, f), .55));

    vec3 body = bodyOf(here, lift);
    int pattern = patternOf(body);
    vec3 edge = LIQUID_EDGES[pattern], c;
    if (pattern == FIRE) {    // takes its colour from the sum: red at the edge, paler where it is thick. A pond burns, too, or it would be milk
        float licks = noise(vec2(place.x * 1.5, place.y * 1.1 - time * 2.4)) + .5 * noise(vec2(place.x * 3.1, place.y * 2.3 - time * 4.));
        c = flame(min(f, .40 + .95 * licks), vec3(.55, 1., 1.9), vec3(.85, 1.3, 2.4));
        c = mix(vinyl(c, N, 0., 1.), c, .9);
    } else {
        vec2 p = place.xy * .85 + vec2(0, 50);    // a pipe's liquid is darker below its middle, a pool has none
        if (pattern == PETROL)    // its rainbow runs along the surface
            p.y = .65 - 1.5 * smoothstep(.3, 3.8, field(vec2(-.45, .6) * unit).a + field(vec2(0, .6) * unit).a + field(vec2(.45, .6) * unit).a);
        vec4 l = liquid(body, p, time * .3);
        c = mix(l.rgb, edge, smoothstep(.66, .58, f) * .75);
        c = mix(vinyl(c, N, .95, 1.), c, l.a);
    }
    c = mix(mix(INK, edge, .45) + _BackColor.rgb * .12, c, smoothstep(.50, .55, f));
    return vec4(c, 1.) * smoothstep(.40, .43, f);
}
