// Wall of round shingles: the upper ones lie over the lower ones, as on a fish.
#pragma surface solid
#include "Masonry.glsl"

const float RADIUS = 2.1;

vec4 surface() {
    float row = ceil(place.y / RADIUS), shift = mod(row, 2.) * .5;
    float x = place.x / (2. * RADIUS) + shift;
    vec2 fromMiddle = vec2((fract(x) - .5) * 2. * RADIUS, place.y - row * RADIUS);
    float d = length(fromMiddle) - RADIUS + .08;
    if (d < 0.) return masonry(d, fromMiddle, hash(vec2(floor(x), row)));
    // The row below, in the soft shade of the one that covers it.
    return masonry(.05 - .35 * smoothstep(.05, .5, d), vec2(0), hash(vec2(floor(x + .5 - 2. * shift), row - 1.)));
}
