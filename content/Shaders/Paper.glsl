// Wallpaper: stripes, or the pattern of a texture. uv in units; numbers = (width of a pair of stripes, or of the pattern)
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

uniform sampler2D _MainTex;

vec4 surface() {
    vec3 c = colour.rgb;
    if (textureSize(_MainTex, 0).x > 1) c *= tiled(_MainTex, uv * vec2(1, -1) / extra.x).rgb;
    else c *= mix(1., .955, smoothstep(.02, .0, abs(fract(uv.x / extra.x) - .5) - .25));
    vec3 N = normalize(normal);
    return vec4(mattRoom(c, mix(.62, 1., castShadow(N)) * facingLamp(N)), 1.);
}
