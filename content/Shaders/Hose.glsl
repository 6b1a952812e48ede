// The ribbed hose that the player drags. Its mesh is a straight tube, x from 0 (the fixed end) to 1 (the head),
// which this program bends along _Positions.
#pragma surface solid outline shadow
#define OUTLINE_BEHIND .45      // deep, or every rib gets a scratch
#include "Surface.glsl"
#include "Light.glsl"
#include "Liquid.glsl"
#include "Tube.glsl"

uniform vec4 _Positions[40];
uniform int _StepsCount = 40;
uniform float _VisiblePart = .2;       // length / 50
uniform float _Ribs = 16.;             // set for the length at rest: a hose that is pulled keeps its ribs, and they open
uniform float _Radius = 1.;
uniform float _SmallRadius = .84;      // between the ribs
uniform vec4 _Color1 = vec4(1., .365, .408, 1.);
uniform vec4 _Color2 = vec4(.72, .263, .294, 1.);    // the valleys between the ribs

uniform float _WaterStart = -.06;      // the liquid lies between these, in parts of the length
uniform float _WaterEnd = -.06;
uniform vec4 _WaterColor = vec4(.20, .74, 1., 1.);
uniform vec4 _WaterBorderColor = vec4(.05, .30, .80, 1.);
uniform vec4 _WaterColors[8];
uniform float _ShouldUseMultipleColors = 0.;
uniform vec4 _WaveColor = vec4(1.);
uniform float _IsFilling = 0.;

VARYING float valley;

#ifdef VERTEX
const float WIDEST_RIB = .66;

// 1 on a rib, 0 between two. Pulled apart, ribs keep their width and the valleys become wide.
float ridge(float t, float long_) {
    float fromTop = abs(fract(t * _Ribs) - .5) * 2. * max(1., long_ / _Ribs / WIDEST_RIB);
    return pow(max(cos(min(fromTop, 1.) * 1.5708), 0.), .55);
}

float radius(float t, float long_) {
    // The first liquid pushes its way through: a swelling runs with its front.
    float front = _WaterEnd < 1.05 ? _WaterEnd : _WaterStart;
    float bulge = (t - front) * long_ / 1.2;
    float thin = 1. - .10 * smoothstep(.6, 1.4, long_ / _Ribs);
    return mix(_SmallRadius, _Radius, ridge(t, long_)) * thin * (1. + .30 * _IsFilling * exp(-bulge * bulge));
}

void shape(inout vec3 position, inout vec3 upright) {
    float long_ = _VisiblePart * 50.;
    float t = clamp(position.x, 0., 1.), at = t * float(_StepsCount - 1);
    int i = clamp(int(at), 0, _StepsCount - 2);
    vec3 a = _Positions[max(i - 1, 0)].xyz, b = _Positions[i].xyz, c = _Positions[i + 1].xyz, d = _Positions[min(i + 2, _StepsCount - 1)].xyz;
    float f = at - float(i);
    vec3 middle = .5 * (2. * b + (c - a) * f + (2. * a - 5. * b + 4. * c - d) * f * f + (3. * b - a - 3. * c + d) * f * f * f);
    vec2 along = normalize(mix(c.xy - a.xy, d.xy - b.xy, f) + 1e-6);

    vec2 around = normalize(position.yz);
    vec3 side = vec3(-along.y, along.x, 0.), outwards = side * around.x + vec3(0, 0, around.y);
    float r = radius(t, long_), e = .15 / _Ribs;
    float slope = (radius(t + e, long_) - radius(t - e, long_)) / (2. * e * max(long_, .1));
    position = middle + outwards * r;
    upright = outwards - vec3(along, 0.) * slope;
    uv = vec2(around.x, t * long_);
    colour = vec4(_Color1.rgb, .5);
    gloss = .75;
    valley = 1. - ridge(t, long_);
}
#endif

vec4 surface() {
    vec3 body = mix(_Color1.rgb * 1.02, _Color2.rgb, valley);
    float glow = 0., long_ = _VisiblePart * 50.;
    float fromFront = min(uv.y - _WaterStart * long_, _WaterEnd * long_ - uv.y);
    if (fromFront > 0.) {    // the hose's own colour stays as a border, tinted by what runs inside
        vec3 flow, core = _ShouldUseMultipleColors > .5 ? oneOf(_WaterColors, _WaterColor.rgb, uv.y) : _WaterColor.rgb;
        float k = filled(uv.x, uv.y, fromFront, .80, core, _WaterBorderColor.rgb, flow, glow);
        flow = mix(flow, _WaveColor.rgb, .5 * _IsFilling * smoothstep(.5, .2, abs(fromFront - .6)) * k);
        flow *= 1. - .28 * valley;
        float tinted = smoothstep(0., .9, fromFront + .4 * (1. - uv.x * uv.x));
        body = mix(mix(body, _WaterBorderColor.rgb, .21 * tinted), flow, k);
    }
    vec3 N = normalize(normal);
    return vec4(mix(vinyl(body, N, gloss, castShadow(N)), body * 1.08, glow), 1.);
}
