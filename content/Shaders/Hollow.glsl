// What is seen behind cuts in sand: the shaded walls that hang from it and from the frame of its box, and a dark back. It throws the shadow of the whole block.
#pragma surface solid shadow
#include "Surface.glsl"
#include "SandGrid.glsl"

uniform float _Wall = .4;       // how far the ledges lean back

// Sand ends nine tenths of a cell before its area does; there the frame begins.
vec2 halfBox() { return .5 * _Cell * vec2(textureSize(_MainTex, 0)) - .9 * _Cell; }

// Whether something hangs over a point from the upper left, seen from so many units away.
float over(vec2 p, float far, float from, float to) {
    p += vec2(-.4, .9) * far;
    vec2 out_ = abs(p) - halfBox();
    return max(smoothstep(from, to, grid(texelOf(p))), step(0., max(out_.x, out_.y)));
}

vec3 hollow(vec2 p) {
    vec3 c = mix(vec3(.40, .27, .52), vec3(.33, .21, .46), over(p, 3.2 * _Wall, .45, .95));
    c = mix(c, vec3(.53, .29, .32), over(p, 1.72 * _Wall, ISO - .03, ISO + .03));
    return mix(c, vec3(.69, .40, .29), over(p, .86 * _Wall, ISO - .03, ISO + .03));
}

vec4 surface() {
    vec2 slope;
    float depth = depthAt(spot, slope);
    vec2 out_ = abs(spot) - halfBox();
    if (depth > .1 || max(out_.x, out_.y) > .15) CUT;       // it goes on under the frame
    return vec4(mix(hollow(spot), EDGE, smoothstep(-.03, 0., depth)), 1.);
}
