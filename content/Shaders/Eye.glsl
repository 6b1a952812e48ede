// An eyeball in three layers: ball, pupil, lid. Looking around only moves the pupil, so an eye never needs a new drawing.
// colour = the lid's skin; numbers = (1 for the eye on the right, as the viewer sees it, else -1)
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"

uniform sampler2D _Pupil_tex;
uniform sampler2D _Eyelid_tex;          // a mask: red = skin, green = lashes, blue = no eye at all; drawn for the eye whose inner corner is on the right
uniform sampler2D _Eyeball_tex;
uniform float _RotationAngle = 0.;      // degrees from "to the left"; 0 looks where _Look says
uniform vec2 _Look = vec2(0.);          // -1 to 1
uniform float _PupilSize = 1.;
uniform vec4 _ArcColor = vec4(0.);      // a shut eye on a dark mask

flat VARYING float mirrored;
flat VARYING float shut;

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) {
    mirrored = sign(toSeen[0].x);
    shut = textureLod(_Eyelid_tex, vec2(.04), 0.).b;
#if defined(OUTLINE) || defined(SHADOW)
    // Nor has a shut eye an outline.
    if (shut > .5) position = vec3(0);
#endif
}
#endif

vec4 drawing(sampler2D picture, vec2 p) {
    if (textureSize(picture, 0).x < 2 || max(abs(p.x), abs(p.y)) > .98) return vec4(0);
    return texture(picture, p * vec2(.5, -.5) + .5);
}

vec4 surface() {
    vec3 c = mix(vec3(1., .99, .96), vec3(.75, .70, .90), clamp((uv.y + .2) / 1.2, 0., 1.));
    vec4 ball = drawing(_Eyeball_tex, uv);
    c = c * (1. - ball.a) + ball.rgb;

    float a = radians(_RotationAngle);
    vec2 look = _RotationAngle == 0. ? _Look : -vec2(cos(a), sin(a));
    vec2 centre = vec2(look.x * .34 - extra.x * .10, look.y * .30 - .04);
    vec4 pupil = drawing(_Pupil_tex, (uv - centre) / vec2(.64, .69) / _PupilSize * vec2(mirrored, 1.));    // its lights stay on the lamp's side
    c = c * (1. - pupil.a) + pupil.rgb;

    vec4 lid = drawing(_Eyelid_tex, uv * vec2(-extra.x, 1.));
    if (lid.b > .5) CUT;
    c = mix(mix(c, colour.rgb, lid.r), mix(INK, _ArcColor.rgb, shut * _ArcColor.a), lid.g);

    vec3 N = normalize(normal);
    return vec4(vinyl(c, N, .5, castShadow(N)), 1.);
}
