// The ledges in dug sand and on its stones, which lean back from their outline: lit from above, and a step darker where they go deep.
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _TintColor = vec4(1.);

vec4 surface() {
    vec3 N = normalize(normal);
    if (N.z < .15) CUT;         // beside upright sand they would be a dotted line
    vec3 c = min(_Color.rgb * _TintColor.rgb, 1.);
    c *= mix(vec3(1.), vec3(.86, .74, .76), smoothstep(.47, .53, uv.y));
    return vec4(c * mix(.86, 1.04, facingLamp(N)), 1.);
}
