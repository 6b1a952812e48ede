// Letters with an edge of ink. The texture holds how far each point is from the edge of the nearest letter, so they are crisp at any size.
// All lengths are in em. The vertices' colour is that of the letters alone.
#pragma surface alpha
#include "Surface.glsl"

uniform sampler2D _MainTex;
uniform vec4 _Top = vec4(1., .976, .925, 1.);         // colour at the top of the capitals
uniform vec4 _Bottom = vec4(1., .976, .925, 1.);      // and at their feet
uniform vec4 _EdgeColor = vec4(.22, .13, .36, 1.);
uniform float _Edge = .15;                            // its width; 0 leaves it out
uniform float _Drop = .07;                            // the edge again, so much lower: a thick lip

// As the engine's distance fields are made.
const float DENSITY = 64.;
const float OUTSIDE = .2;
const float RANGE = .26;

#ifdef VERTEX
#define SPREAD(x) 1.
#else
#define SPREAD(x) length(vec2(dFdx(x), dFdy(x)))
#endif

// The colour of a letter, from the top of the capitals (0) to their feet (1).
vec3 paintOf(float down);
#ifndef OWN_PAINT
vec3 paintOf(float down) { return mix(_Top.rgb, _Bottom.rgb, down); }
#endif

float depth(vec2 at) { return texture(_MainTex, at).a * RANGE - OUTSIDE; }

vec4 surface() {
    float height = float(textureSize(_MainTex, 0).y) / DENSITY;
    float pixel = max(SPREAD(uv.y) * height, 1e-5);
    float here = depth(uv);
    float letter = clamp(here / pixel + .5, 0., 1.);
    float ink = 0.;
    if (_Edge > 0.)
        ink = clamp((max(here, _Drop > 0. ? depth(uv - vec2(0., _Drop / height)) : here) + _Edge) / pixel + .5, 0., 1.);

    // extra: from line to line, height of capitals, where the first ones begin
    float below = uv.y * height - extra.z;
    float line = max(floor((below + (extra.x - extra.y) * .5) / extra.x), 0.);
    vec3 fill = paintOf(clamp((below - line * extra.x) / extra.y, 0., 1.)) * colour.rgb;
    return mix(vec4(_EdgeColor.rgb, 1.) * ink, vec4(fill, 1.), letter);
}
