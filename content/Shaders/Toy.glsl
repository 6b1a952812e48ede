// Shiny vinyl: people, pets, plugs, sockets, props.
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _TintColor = vec4(1.);
uniform float _FalloffPower = 1.;    // above 1 it glows: "touch me"
uniform sampler2D _MainTex;          // soot or mud over everything, 4 units wide; none: clean

VARYING vec2 spot;

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) {
    spot = position.xy * .25;
    colour.rgb *= _TintColor.rgb;
}
#endif

vec4 surface() {
    vec3 body = colour.rgb;
    if (textureSize(_MainTex, 0).x > 1) {
        vec4 dirt = tiled(_MainTex, spot);
        body = body * (1. - dirt.a) + dirt.rgb;
    }
    vec3 N = normalize(normal);
    vec3 c = vinyl(body, N, gloss, castShadow(N));
    return vec4(c + (_FalloffPower - 1.) * (.10 + .45 * smoothstep(.75, .1, N.z)) * WARM, 1.);
}
