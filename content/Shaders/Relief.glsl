// A drawing that stands out of the surface like a sausage: eyebrows. The texture says where; the colour is the mesh's.
#pragma surface alpha
#include "Surface.glsl"
#include "Light.glsl"

uniform sampler2D _MainTex;

vec4 surface() {
    vec2 at = uv * vec2(.5, -.5) + .5;
    float solid = texture(_MainTex, at).a;
    // Blurred copies of the shape tell how far its edge is, and which way.
    float lod = log2(float(textureSize(_MainTex, 0).x)) - 4.5;
    const float e = .03;
    float near = textureLod(_MainTex, at, lod - 1.).a;
    vec2 slope = vec2(
        textureLod(_MainTex, at - vec2(e, 0), lod).a - textureLod(_MainTex, at + vec2(e, 0), lod).a,
        textureLod(_MainTex, at + vec2(0, e), lod).a - textureLod(_MainTex, at - vec2(0, e), lod).a
    );
    float edge = smoothstep(.10, .20, near);
    if (edge < .01) CUT;
    vec3 N = normalize(normalize(normal) + vec3(slope * 1.6, 0.));
    return vec4(mix(mix(INK, colour.rgb * .42, .42), vinyl(colour.rgb, N, gloss, 1.), solid), 1.) * edge;
}
