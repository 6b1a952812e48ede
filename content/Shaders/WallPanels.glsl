// Wall of large plates, each held by four rivets: the inside of a friendly submarine.
#pragma surface solid
#include "Masonry.glsl"

const float PLATE = 5.6;

vec4 surface() {
    vec2 f = (fract(place.xy / PLATE) - .5) * PLATE, size = vec2(PLATE * .5 - .1);
    float d = roundBox(f, size, .9);
    vec2 slope = vec2(roundBox(f + vec2(.05, 0), size, .9) - d, roundBox(f + vec2(0, .05), size, .9) - d) / .05;
    vec2 rivet = abs(f) - (size - .72);
    if (length(rivet) < .3) {
        d = length(rivet) - .22;
        slope = rivet * sign(f);
    }
    return masonry(d, slope, hash(floor(place.xy / PLATE)));
}
