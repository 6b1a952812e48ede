// Shiny vinyl: people, pets, plugs, sockets, props.
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"

uniform float _FalloffPower = 1.;    // above 1 it glows: "touch me"

vec4 surface() {
    vec3 N = normalize(normal);
    vec3 c = vinyl(colour.rgb, N, gloss, castShadow(N));
    return vec4(c + (_FalloffPower - 1.) * (.10 + .45 * smoothstep(.75, .1, N.z)) * WARM, 1.);
}
