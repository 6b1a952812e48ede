// The lamp, its shadow, and the soft vinyl shading that makes everything one family. Colours are mixed as they are stored.
const vec3 LAMP = normalize(vec3(-.45, .68, .62));
const vec3 SHADOW_FROM = normalize(vec3(-.36, .52, .78));   // higher than the lamp: short shadows. The window knows it, too.
const vec3 WARM = vec3(1., .95, .84);
const vec3 COOL = vec3(.78, .70, .95);                      // tint of every shade

#ifndef SHADOW_SAMPLES
#define SHADOW_SAMPLES 24
#endif

uniform sampler2D shadowMap;
uniform mat4 toShadow;     // from what is seen into the map, 0 to 1
uniform float overShadow;  // how much nearer it is drawn than where the lamp sees it
uniform vec4 softness;     // radius of the soft edge in the map, depth of the map for a unit across it, tolerance, way off the surface

// 1 = lit, 0 = in a cast shadow.
float castShadow(vec3 p, vec3 N) {
    vec3 c = (toShadow * vec4(p + N * softness.w, 1.)).xyz;
    if (c.x < 0. || c.x > 1. || c.y < 0. || c.y > 1.) return 1.;

    // A wide soft edge would let a slanted surface shade itself: the tolerance grows with slope and distance.
    float facing = clamp(dot(N, SHADOW_FROM), .25, 1.);
    float slope = sqrt(1. - facing * facing) / facing * softness.y;
    // Half turns, and a sine near enough: each pixel looks around another way.
    float spin = 2. * fract(52.9829189 * fract(dot(PIXEL, vec2(.06711056, .00583715)))) - 1.;
    vec2 way = vec2(spin > .5 ? spin - 1.5 : spin + .5, spin);
    way *= 4. - 4. * abs(way);
    mat2 turn = mat2(way, -way.y, way.x) * softness.x;
    float depth = min(c.z, .9999) - softness.z, lit = 0.;
    for (int i = 0; i < SHADOW_SAMPLES; i++) {
        // All but the turn is the same for every pixel, and so it costs nothing.
        float r = sqrt((float(i) + .5) / float(SHADOW_SAMPLES)), a = float(i) * 2.39996;
        lit += step(depth - r * softness.x * slope, texture(shadowMap, c.xy + turn * (vec2(cos(a), sin(a)) * r)).r);
    }
    return lit / float(SHADOW_SAMPLES);
}

float castShadow(vec3 N) { return castShadow(seen - vec3(0, 0, overShadow), N); }

vec3 vinyl(vec3 body, vec3 N, float gloss, float lit) {
    // Two soft steps: shade, body colour, light.
    float w = dot(N, LAMP) * .5 + .5;
    vec3 shade = pow(body, vec3(1.22)) * COOL + body * vec3(.20, .10, .06) * smoothstep(.1, -.9, N.y);
    vec3 c = mix(shade, body, smoothstep(.36, .60, w) * lit);
    c = mix(c, min(body * 1.10 + WARM * .06, 1.), smoothstep(.74, .97, w) * lit);

    // Cool rim on the side away from the lamp.
    float rim = smoothstep(.45, .95, 1. - clamp(N.z, 0., 1.)) * smoothstep(.05, .75, dot(N, normalize(vec3(.80, .35, -.1))));
    c += rim * (.18 + .30 * gloss) * mix(body, vec3(.80, .90, 1.), .65);

    // A long streak as of a photographer's soft box, and a small hard highlight.
    float streak = smoothstep(.72, .80, N.z) * smoothstep(.935, .88, N.z) * smoothstep(.15, .60, dot(normalize(N.xy + 1e-4), vec2(-.55, .83)));
    float spot = dot(N, normalize(LAMP + vec3(0, 0, 1)));
    c += WARM * gloss * .34 * streak * mix(.4, 1., lit);
    c += WARM * gloss * (.16 * smoothstep(.86, .99, spot) + .62 * smoothstep(.975, .990, spot)) * mix(.35, 1., lit);
    return c;
}

// Walls and floors are flat colour with a cool shadow on it. Rooms seem lit from inside: warmer, and never quite dark.
vec3 matt(vec3 c, float lit) { return mix(pow(c, vec3(1.15)) * COOL, c, lit); }
vec3 mattRoom(vec3 c, float lit) { return mix(pow(c, vec3(1.15)) * vec3(.93, .80, .86), c, lit); }
float facingLamp(vec3 N) { return smoothstep(.25, .7, dot(N, LAMP) * .5 + .5); }
