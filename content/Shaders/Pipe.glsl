// Enamelled pipe with a sight glass along its middle. uv.x from -1 to 1 across, uv.y along in units; the fourth number is the length.
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"
#include "Liquid.glsl"

uniform float _CutOff = 0.;             // how far the liquid's front has come, 0 to 1
uniform float _IsFilling = 1.;          // 0: the front is the last drop leaving
uniform float _Lead = 2.;               // how far the liquid had come, and still goes, when the last drop follows it
uniform float _Tail = 2.;               // that last drop, while new liquid comes in behind it
uniform float _Push = 1.;               // how much the front swells: more where liquid had to wait
uniform sampler2D _MaskTexture;         // way from the end where the liquid comes in, 0 to 1, over uv (x across, y along); none: from the beginning
uniform vec4 _CoreColor = vec4(.20, .74, 1., 1.);
uniform vec4 _BorderColor = vec4(.05, .30, .80, 1.);
uniform vec4 _RestCoreColor;            // of what still runs out before new liquid
uniform vec4 _RestBorderColor;
uniform vec4 _Colors[8];
uniform float _ShouldUseMultipleColors = 0.;
uniform float _Speed = 300.;
uniform float _Freq = 18.;
uniform sampler2D _SideGradTex;         // shade of the liquid from one side of the pipe to the other
const float GLASS = .56;

#define FLOW_TIME (time * _Speed / 300.)
#include "Tube.glsl"

float wayIn(float along) {
    vec2 at = vec2(uv.x * .5 + .5, along / extra.w);
    return textureSize(_MaskTexture, 0).x > 1 ? texture(_MaskTexture, at).r : at.y;
}

#ifdef VERTEX
// The first liquid has to push: a small swelling runs with its front.
void shape(inout vec3 position, inout vec3 upright) {
    if (_IsFilling < .5 || _CutOff <= 0. || _CutOff >= 1.) return;
    float beyond = (wayIn(uv.y) - _CutOff) * extra.w / 1.1;
    position += upright * .13 * _Push * exp(-beyond * beyond);
}
#endif

vec4 surface() {
    float across = abs(uv.x);
    vec3 body = mix(colour.rgb, vec3(.22, .20, .42), smoothstep(GLASS + .05, GLASS - .05, across) * .92);
    body *= 1. - .25 * smoothstep(GLASS + .16, GLASS, across) * step(GLASS, across);
    float way = wayIn(uv.y), glow = 0., fromFront = (_CutOff - way) * (_IsFilling > .5 ? 1. : -1.) * extra.w;
    float fromLead = _Lead < 1. ? (_Lead - way) * extra.w : 9.;
    fromFront = _IsFilling > .5 ? max(fromFront, min((way - _Tail) * extra.w, fromLead)) : min(fromFront, fromLead);
    if (fromFront > 0. && (_IsFilling > .5 ? _CutOff > 0. : _CutOff < 1.)) {
        // Its pattern runs away from where it comes in.
        float along = wayIn(uv.y + .2) < way ? -uv.y : uv.y;
        bool isRest = _IsFilling > .5 && way > _CutOff;
        vec3 flow, core = isRest ? _RestCoreColor.rgb : _ShouldUseMultipleColors > .5 ? oneOf(_Colors, _CoreColor.rgb, along) : _CoreColor.rgb;
        // A full pipe has no front any more.
        if (_IsFilling > .5 && _CutOff >= 1.) fromFront = 9.;
        float k = filled(uv.x, along * _Freq / 18., fromFront, GLASS, core, isRest ? _RestBorderColor.rgb : _BorderColor.rgb, flow, glow);
        if (textureSize(_SideGradTex, 0).x > 1) flow *= texture(_SideGradTex, vec2(uv.x / GLASS * .5 + .5, .5)).rgb;
        // The front foams.
        flow = mix(flow, vec3(1.), .55 * smoothstep(.9, .2, fromFront));
        body = mix(body, flow, k);
    }
    vec3 N = normalize(normal);
    return vec4(mix(vinyl(body, N, gloss, castShadow(N)), body * 1.08, glow), 1.);
}
