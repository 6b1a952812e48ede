// Liquid seen through the side of a tank or a flask: a sheet just in front of the glass. uv in units; numbers = (height of the bottom, of the top).
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"
#include "Liquid.glsl"

uniform float _Mask_Offset = .52;
uniform vec2 _Levels = vec2(.52, -.14);    // _Mask_Offset when empty and when full
uniform vec4 _CoreColor = vec4(.20, .74, 1., 1.);

vec4 surface() {
    float level = (_Mask_Offset - _Levels.x) / (_Levels.y - _Levels.x);
    float top = mix(extra.x, extra.y, level) + .10 * sin(uv.x * 2.5 + time * 2.) * smoothstep(0., .1, level);
    if (uv.y > top || level <= 0.) CUT;
    vec4 l = liquid(_CoreColor.rgb, uv * vec2(.9, .6), time * .4);
    vec3 N = normalize(normal);
    vec3 c = mix(vinyl(l.rgb, N, gloss, castShadow(N)), l.rgb * 1.08, l.a);
    return vec4(mix(c, vec3(1.), .45 * smoothstep(.14, .06, top - uv.y)), 1.);
}
