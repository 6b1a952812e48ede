// Wall of upright boards with round edges; each has its joint at another height.
#pragma surface solid
#include "Masonry.glsl"

const vec2 BOARD = vec2(2.75, 15.);

vec4 surface() {
    float column = floor(place.x / BOARD.x);
    vec2 p = vec2(place.x, place.y + hash(vec2(column, 5.)) * BOARD.y);
    vec2 f = (fract(p / BOARD) - .5) * BOARD, size = BOARD * .5 - .09;
    float d = roundBox(f, size, .5);
    vec2 slope = vec2(roundBox(f + vec2(.05, 0), size, .5) - d, roundBox(f + vec2(0, .05), size, .5) - d) / .05;
    float grain = noise(vec2(place.x * 2.4, p.y * .22 + column * 7.));
    return masonry(d, slope, hash(floor(p / BOARD)) * .7 + .15 * smoothstep(.45, .75, grain));
}
