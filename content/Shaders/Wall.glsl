// Plaster wall of big soft bricks, laid out in the world.
#pragma surface solid
#include "Masonry.glsl"

const vec2 BRICK = vec2(4.4, 2.2);

vec4 surface() {
    float row = floor(place.y / BRICK.y);
    vec2 p = vec2(place.x + mod(row, 2.) * BRICK.x * .5, place.y);
    vec2 f = (fract(p / BRICK) - .5) * BRICK, size = BRICK * .5 - .10;
    float d = roundBox(f, size, .45);
    vec2 slope = vec2(roundBox(f + vec2(.05, 0), size, .45) - d, roundBox(f + vec2(0, .05), size, .45) - d) / .05;
    return masonry(d, slope, hash(floor(p / BRICK)));
}
