// Thick goo that runs down over somebody. numbers = (height of its lower edge, of its upper edge)
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"

uniform float _OffsetMask = 0.;      // 0 is about to come, 1 covers all

VARYING vec2 spot;

// Thick drops run ahead of the edge.
float edge(float x) { return mix(extra.y + .8, extra.x - .8, _OffsetMask) + .45 * sin(x * 3.1) + .25 * sin(x * 7.3 + 1.); }

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) {
    spot = position.xy;
#if defined(OUTLINE) || defined(SHADOW)
    // What is not there yet has neither: it waits behind the edge.
    float end = min(edge(position.x) + 1., extra.y);
    position.xz *= smoothstep(-.8, 0., position.y - end);
    position.y = max(position.y, end);
#endif
}
#endif

vec4 surface() {
    if (spot.y < edge(spot.x)) CUT;
    vec3 N = normalize(normal);
    return vec4(vinyl(colour.rgb, N, .95, castShadow(N)), 1.);
}
