// Glazed bathroom tiles. uv in units; numbers = (size of a tile, a number that deals the shades out differently)
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

vec4 surface() {
    float size = extra.x;
    vec2 f = (fract(uv / size) - .5) * size;
    float d = roundBox(f, vec2(size * .5 - .035), .14), own = hash(floor(uv / size) + extra.y);
    vec3 c = colour.rgb * (1. + (own - .5) * .06) * (own > .90 ? .94 : 1.);
    c += smoothstep(-.14, -.02, d) * .07 * dot(normalize(f + 1e-4), normalize(vec2(-.5, .8)));                       // edge light
    c += .05 * smoothstep(.05, -.25, abs(f.x + f.y * .6 + size * .12) - size * .05) * step(d, -.1);                  // glaze
    c = mix(c, colour.rgb * vec3(.80, .82, .90), smoothstep(-.03, .02, d));                                          // joint
    vec3 N = normalize(normal);
    return vec4(mattRoom(c, mix(.62, 1., castShadow(N)) * facingLamp(N)), 1.);
}
