// Thick goo over somebody: it runs down and is gone. numbers = (height of its lower edge, of its upper edge)
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"

uniform float _OffsetMask = 0.;      // 0 covers all, 1 has run off

VARYING vec2 spot;

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) { spot = position.xy; }
#endif

// Thick drops hang from the edge that runs down.
bool isGone() {
    float drops = .45 * sin(spot.x * 3.1) + .25 * sin(spot.x * 7.3 + 1.);
    return spot.y > mix(extra.y + .8, extra.x - .8, _OffsetMask) + drops;
}

vec4 surface() {
    if (isGone()) CUT;
    vec3 N = normalize(normal);
    return vec4(vinyl(colour.rgb, N, .95, castShadow(N)), 1.);
}
