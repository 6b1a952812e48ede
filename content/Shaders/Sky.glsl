// Clouds and rays far away, upright before the camera. Their colours are worked out at the corners only: a whole sky costs hardly more than a plain one.
// numbers = (how much paler than the backdrop a ray is; 0 = a cloud, white above and of its own colour below)
#pragma surface solid
#include "Surface.glsl"

uniform vec4 _High = vec4(1.);      // of the camera's backdrop
uniform vec4 _Low = vec4(1.);

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) {
    float height = (projection * toSeen * vec4(position, 1.)).y * .5 + .5;
    colour.rgb = extra.x > 0. ? mix(_Low.rgb, _High.rgb, height) + extra.x : mix(colour.rgb, vec3(1.), smoothstep(-.5, .5, upright.y));
}
#endif

vec4 surface() { return vec4(colour.rgb, 1.); }
