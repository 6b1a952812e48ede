// A drawing that lies on a surface: mouth, badge, heart.
#pragma surface alpha
#include "Surface.glsl"
#include "Light.glsl"

uniform sampler2D _MainTex;

vec4 surface() {
    vec4 ink = texture(_MainTex, uv * vec2(.5, -.5) + .5);
    if (ink.a < .01) CUT;
    vec3 N = normalize(normal);
    float lit = smoothstep(.2, .6, dot(N, LAMP) * .5 + .5) * mix(1., castShadow(N), .5);
    return ink * vec4(_Color.rgb * mix(COOL, vec3(1.), mix(.5, 1., lit)), 1.);
}
