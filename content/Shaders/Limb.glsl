// A straight tube that is bent from one place to another: arms, legs, cables. Its corners know their part of the way (uv.y)
// and how far they reach beyond the ends (the first number).
#pragma surface solid outline shadow
#include "Surface.glsl"
#include "Light.glsl"

uniform vec4 _Points[4];    // in the tube's own space: the ends, and between them where it swings to

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) {
    float t = uv.y, u = 1. - t;
    vec3 a = _Points[0].xyz, b = _Points[1].xyz, c = _Points[2].xyz, d = _Points[3].xyz;
    vec3 along = normalize((b - a) * u * u + 2. * (c - b) * u * t + (d - c) * t * t + vec3(0, 1e-5, 0));
    vec3 side = normalize(vec3(along.y, -along.x, 0.) + vec3(1e-5, 0, 0)), deep = cross(side, along);
    vec3 middle = a * u * u * u + b * 3. * u * u * t + c * 3. * u * t * t + d * t * t * t;
    position = middle + side * position.x + deep * position.z + along * extra.x;
    upright = side * upright.x + deep * upright.z + along * upright.y;
}
#endif

vec4 surface() {
    vec3 N = normalize(normal);
    return vec4(vinyl(colour.rgb, N, gloss, castShadow(N)), 1.);
}
