// The grid of a block of sand, for what is painted after it: _MainTex has one pixel for each node, the top row first, its red the node's value.
// So edges stay round, whatever the mesh is. The object stands in the middle of its area, unrotated and unscaled.
uniform sampler2D _MainTex;
uniform float _Cell = .4;       // from node to node

VARYING vec2 spot;

#ifdef VERTEX
void shape(inout vec3 position, inout vec3 upright) { spot = position.xy; }
#endif

const float ISO = .725;     // a little deeper than where the mesh ends, so that its corners never cut the line
const vec3 EDGE = vec3(.42, .20, .30);      // the line where it ends

float grid(vec2 texel) { return textureLod(_MainTex, texel / vec2(textureSize(_MainTex, 0)), 0.).r; }

vec2 texelOf(vec2 p) { return p * vec2(1, -1) / _Cell + .5 * vec2(textureSize(_MainTex, 0)); }

// Smooth between the nodes, where the mesh has corners.
float sandAt(vec2 p) {
    vec2 t = texelOf(p) - .5, i = floor(t), f = t - i, g = 1. - f;
    vec2 w0 = g * g * g / 6., w1 = (4. - 3. * f * f * (2. - f)) / 6., w3 = f * f * f / 6., w2 = 1. - w0 - w1 - w3;
    vec2 a = w0 + w1, b = w2 + w3, from = i - .5 + w1 / a, to = i + 1.5 + w3 / b;
    return (grid(from) * a.x + grid(vec2(to.x, from.y)) * b.x) * a.y + (grid(vec2(from.x, to.y)) * a.x + grid(to) * b.x) * b.y;
}

// How deep in the sand a point is; below 0 outside.
float depthAt(vec2 p, out vec2 slope) {
    const float E = .17;
    slope = vec2(grid(texelOf(p + vec2(E, 0))) - grid(texelOf(p - vec2(E, 0))), grid(texelOf(p + vec2(0, E))) - grid(texelOf(p - vec2(0, E)))) / (2. * E);
    return (sandAt(p) - ISO) / max(length(slope), .22);
}
