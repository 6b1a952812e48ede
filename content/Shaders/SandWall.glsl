// The slanted inner wall of a cut in sand, in two browns: the nearer strip is the lighter one. uv.y = 0 at the face, 1 at the back.
#pragma surface solid
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _TintColor = vec4(1.);

vec4 surface() {
    vec3 c = mix(vec3(.85, .54, .31), vec3(.72, .42, .28), smoothstep(.48, .52, uv.y));
    return vec4(c * _TintColor.rgb, 1.);
}
