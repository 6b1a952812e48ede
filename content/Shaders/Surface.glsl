// What every surface knows about the point that it paints. A surface includes this file and answers with a colour:
//
//   #pragma surface solid outline shadow     // or alpha, add; outline and shadow where it has them; joined: many are drawn as one
//   #include "Surface.glsl"
//   vec4 surface() { return vec4(colour.rgb, 1.); }      // premultiplied alpha
//
// It may also move its corners:  void shape(inout vec3 position, inout vec3 normal) { ... }
// Uniforms whose names begin with "_" are properties of materials. Give them a default.

#ifndef OUTLINE_WIDTH
#define OUTLINE_WIDTH .075      // in toy units
#endif
#ifndef OUTLINE_BEHIND
#define OUTLINE_BEHIND .11
#endif

#ifdef VERTEX
#define VARYING out
#else
#define VARYING in
#endif

VARYING vec3 place;         // in the world: x right, y up, z into the screen
VARYING vec3 seen;          // from the camera: x right, y up, z towards the viewer
VARYING vec3 normal;        // as seen
VARYING vec4 colour;
VARYING vec2 uv;
VARYING float gloss;
flat VARYING vec4 extra;    // four numbers whose meaning belongs to the surface

uniform float time;         // seconds
uniform float unit;         // how large a unit of a toy is here
uniform vec4 tint;
uniform mat4 projection;
uniform vec4 extent;         // xy: how many times as wide and high as the virtual screen the picture is
uniform vec4 _Color = vec4(1.);     // of the parts that are "themed": one mesh serves all themes
uniform vec4 _OutlineColor = vec4(.20, .11, .33, 1.);
uniform float _OutlineRange = 1.;   // 0: casts no shadow
uniform float _ShadowRange = 1.;    // the same, for hoses

const vec3 INK = vec3(.20, .11, .33);

// The vertex stage compiles surface() along, though nobody calls it there; these two exist in the other stage only.
#ifdef VERTEX
#define PIXEL vec2(0)
#define CUT return vec4(0)
#else
#define PIXEL gl_FragCoord.xy
#define CUT discard
#endif

#ifdef VERTEX
layout(location = 0) in vec3 cornerPosition;
layout(location = 1) in vec3 cornerNormal;
layout(location = 2) in vec2 cornerUv;
layout(location = 3) in vec2 cornerFinish;    // gloss; the sum of 1 = casts no shadow, 2 = takes the material's colour, 4 = part of an open skin
layout(location = 4) in vec4 cornerColour;    // alpha = width of the outline, 0.5 is normal
layout(location = 5) in vec4 cornerExtra;
uniform mat4 toWorld;
uniform mat4 toSeen;

#ifdef SHAPE
void shape(inout vec3 position, inout vec3 normal);
#endif

// Normals keep standing upright on squashed and mirrored things.
vec3 turned(vec3 n) {
    mat3 m = mat3(toSeen);
    vec3 x = cross(m[1], m[2]), y = cross(m[2], m[0]), z = cross(m[0], m[1]);
    return normalize((x * n.x + y * n.y + z * n.z) * sign(dot(m[0], x)) + 1e-9);
}

void main() {
    vec3 position = cornerPosition, upright = cornerNormal;
    colour = cornerColour;
    if (mod(cornerFinish.y, 4.) > 1.5) colour.rgb *= _Color.rgb;
    uv = cornerUv;
    gloss = cornerFinish.x;
    extra = cornerExtra;
#ifdef SHAPE
    shape(position, upright);
#endif
    place = (toWorld * vec4(position, 1.)).xyz;
    seen = (toSeen * vec4(position, 1.)).xyz;
    normal = turned(upright);

#if defined(OUTLINE) || defined(SILHOUETTE)
    // The back faces of a slightly bigger copy, pushed away from the viewer.
    seen += normalize(vec3(normal.xy, normal.z * .25) + 1e-5) * OUTLINE_WIDTH * unit * colour.a * 2.;
    seen.z -= OUTLINE_BEHIND * unit;
#elif defined(SHADOW)
    if (mod(cornerFinish.y, 2.) > .5 || _OutlineRange * _ShadowRange == 0.) {
        gl_Position = vec4(9., 9., 9., 1.);
        return;
    }
#endif
    gl_Position = projection * vec4(seen, 1.);
}

#else
out vec4 result;

#if defined(OUTLINE)
void main() {
    // The part's own colour, dark and saturated, in the ink.
    vec3 own = colour.rgb * colour.rgb / max(max(colour.r, max(colour.g, colour.b)), .01) * .42;
    result = vec4(mix(_OutlineColor.rgb, own, .42) * tint.rgb, 1.) * tint.a;
}
#elif defined(SHADOW)
void main() { result = vec4(1.); }
#elif defined(SILHOUETTE)
void main() { result = vec4(tint.rgb, 1.) * tint.a; }
#else
vec4 surface();
void main() { result = surface() * vec4(tint.rgb * tint.a, tint.a); }
#endif
#endif

// ---- patterns

// A texture that begins anew with every unit of p.
vec4 tiled(sampler2D picture, vec2 p) {
#ifdef VERTEX
    return vec4(1);
#else
    return textureGrad(picture, fract(p), dFdx(p), dFdy(p));
#endif
}

float hash(vec2 p) {
    p = fract(p * vec2(123.34, 456.21));
    p += dot(p, p + 45.32);
    return fract(p.x * p.y);
}

float noise(vec2 p) {
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3. - 2. * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}

// Scattered dots: x = distance to the nearest one, yz = its name, to give each dot its own size or colour.
vec3 dots(vec2 p, float disorder) {
    vec2 i = floor(p), f = fract(p), name = vec2(0);
    float nearest = 9.;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++) {
            vec2 cell = vec2(x, y);
            vec2 shift = vec2(hash(i + cell), hash(i + cell + 17.7)) - .5;
            vec2 d = cell + .5 + shift * disorder - f;
            if (dot(d, d) < nearest) { nearest = dot(d, d); name = i + cell; }
        }
    return vec3(sqrt(nearest), name);
}

// Distance to a rectangle with round corners; negative inside.
float roundBox(vec2 p, vec2 half_, float radius) {
    vec2 q = abs(p) - half_ + radius;
    return min(max(q.x, q.y), 0.) + length(max(q, 0.)) - radius;
}
