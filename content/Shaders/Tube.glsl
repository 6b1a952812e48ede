// Liquid inside a hose or a pipe.
//   across     -1 to 1 over the tube, as the viewer sees it
//   along      units from the beginning of the tube
//   fromFront  units to the nearer end of the liquid; negative outside of it
//   middle     half of the filled width
// Answers how much of this point is liquid, its colour and its glow.
#ifndef FLOW_TIME
#define FLOW_TIME time
#endif

float filled(float across, float along, float fromFront, float middle, vec3 body, vec3 border, out vec3 c, out float glow) {
    float edge = middle - .05 * sin(along * 2.6 - FLOW_TIME * 6.) - .03 * sin(along * 4.7 + 1. - FLOW_TIME * 4.);    // the flow's side waves
    float tip = clamp(fromFront / (1.6 * middle), 0., 1.);
    edge *= sqrt(tip * (2. - tip));    // and its front is round
    vec4 l = liquid(body, vec2(along, across * .95), FLOW_TIME);
    c = mix(border, l.rgb, smoothstep(edge - .02, edge - .14, abs(across)));
    float k = smoothstep(edge + .05, edge - .05, abs(across));
    glow = l.a * k;
    return k;
}

// A liquid of several colours: they follow one another along the way. The list ends where its alpha is 0.
vec3 oneOf(vec4 colours[8], vec3 single, float along) {
    int count = 0;
    while (count < 8 && colours[count].a > 0.) count++;
    if (count == 0) return single;
    float at = along * .5 - time * 1.5;
    int i = int(mod(floor(at), float(count)));
    return mix(colours[i].rgb, colours[(i + 1) % count].rgb, smoothstep(.7, 1., fract(at)));
}
