// Glass with liquid in it: tanks, flasks, signs. It is painted, not blended. numbers = (height of the liquid when empty, when full)
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"
#include "Liquid.glsl"

uniform float _Mask_Offset = .52;
uniform vec2 _Levels = vec2(.52, -.14);    // _Mask_Offset when empty and when full
uniform vec4 _CoreColor = vec4(.20, .74, 1., 1.);
uniform vec4 _GlassColor = vec4(.80, .90, 1., 1.);
uniform float _Density = 1.;                // of the pattern: in small things it is finer
uniform float _Tinted = 0.;                 // how much the glass has of the liquid's colour

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) { uv = position.xy; }
#endif

vec4 surface() {
    vec3 N = normalize(normal);
    float level = (_Mask_Offset - _Levels.x) / (_Levels.y - _Levels.x);
    float wave = .12 * sin(uv.x * 2.1 + time * 3.) + .06 * sin(uv.x * 4.3 - time * 4.);
    float top = mix(extra.x, extra.y, level) + wave * smoothstep(0., .1, level) * smoothstep(1.3, 1., level);
    // The glass has a thickness: near its outline nothing is behind it.
    float inside = smoothstep(.30, .42, N.z);
    vec3 tinted = mix(_GlassColor.rgb, mix(vec3(1.), _CoreColor.rgb, .35), _Tinted);
    vec3 glass = mix(tinted * vec3(.80, .86, .98), tinted, inside);
    vec4 l = liquid(_CoreColor.rgb, uv * vec2(.9, .7) * _Density, time * .4);
    float wet = inside * step(.001, level) * smoothstep(.02, -.02, uv.y - top);
    vec3 c = mix(glass, l.rgb, wet);
    c = mix(vinyl(c, N, gloss, castShadow(N)), c * 1.05, mix(.2, max(l.a, .25), wet));
    c = mix(c, mix(l.rgb, vec3(1.), .65), inside * step(.001, level) * smoothstep(.10, .04, abs(uv.y - top + .06)));
    return vec4(c, 1.);
}
