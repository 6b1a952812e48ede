// Liquid that falls behind somebody: a pale sheet with running lights. uv.x from -1 to 1 across, uv.y down in units; numbers = (strength)
#pragma surface alpha
#include "Surface.glsl"

uniform vec4 _CoreColor = vec4(.62, .89, 1., 1.);
uniform vec4 _LightColor = vec4(.95, .99, 1., 1.);

vec4 surface() {
    float x = uv.x * 5., lane = floor(x), run = fract(uv.y * .13 + hash(vec2(lane + 9., 3.)) * 5. - time * 1.4);
    float light = smoothstep(.36, .28, abs(fract(x) - .5)) * smoothstep(.0, .06, run) * smoothstep(.50, .42, run);
    return vec4(mix(_CoreColor.rgb, _LightColor.rgb, light), 1.) * smoothstep(1., .90, abs(uv.x)) * (.58 + .36 * light) * extra.x;
}
