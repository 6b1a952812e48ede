// Chequered floor that rises like a stage. uv.x runs from -1 to 1 across, uv.y from 0 to 1 into the depth.
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

vec4 surface() {
    vec2 q = vec2(uv.x * 5.5, pow(max(uv.y, 0.), .85) * 2.5), id = floor(q), f = abs(fract(q) - .5);
    vec3 c = mix(colour.rgb, colour.rgb * 1.05 + vec3(.03, .08, .10), mod(id.x + id.y, 2.));
    c = mix(c, colour.rgb * .88, smoothstep(.470, .485, max(f.x, f.y * 1.01))) * mix(.90, 1.04, 1. - uv.y);
    return vec4(mattRoom(c, mix(.62, 1., castShadow(normalize(normal)))), 1.);
}
