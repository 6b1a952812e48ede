// Seven liquids, told apart by colour and by pattern. One program text paints hose, pipe, tank and pool.
// Nobody says which liquid it is: its colour does. The nearest of these seven gives edge and pattern.
const vec3 LIQUIDS[7] = vec3[7](
    $(Liquids/Water.body), $(Liquids/Acid.body), $(Liquids/Fire.body), $(Liquids/Foam.body), $(Liquids/Petrol.body), $(Liquids/Waste.body), $(Liquids/Money.body)
);
const vec3 LIQUID_EDGES[7] = vec3[7](
    $(Liquids/Water.edge), $(Liquids/Acid.edge), $(Liquids/Fire.edge), $(Liquids/Foam.edge), $(Liquids/Petrol.edge), $(Liquids/Waste.edge), $(Liquids/Money.edge)
);
const int FIRE = 2, PETROL = 4;

// x = square of the distance to the nearest of these colours, y = which one it is
vec2 nearestTo(vec3 body) {
    vec2 nearest = vec2(99., 0.);
    for (int i = 0; i < 7; i++) {
        vec3 way = body - LIQUIDS[i];
        float far = dot(way, way);
        if (far < nearest.x) nearest = vec2(far, i);
    }
    return nearest;
}

int patternOf(vec3 body) { return int(nearestTo(body).y); }

// How far a colour is from those of all liquids: high where two of them are mixed.
float mixedness(vec3 body) { return sqrt(nearestTo(body).x); }

// The dots of each pattern: how many to a unit, how fast they run, and how disorderly they lie. All patterns get theirs from one search:
// it is the dearest part, and where a processor paints it works out every branch of this file for every point.
const vec3 waterDots = vec3(1.9, 2., .8), acidDots = vec3(1.25, 1.2, .75), fireDots = vec3(0), foamDots = vec3(1.5, 1., .7),
    petrolDots = vec3(0), wasteDots = vec3(1.15, .9, .8), moneyDots = vec3(1.45, 1.5, .35);
const vec3 LIQUID_DOTS[7] = vec3[7](
    $(Liquids/Water.pattern)Dots, $(Liquids/Acid.pattern)Dots, $(Liquids/Fire.pattern)Dots, $(Liquids/Foam.pattern)Dots,
    $(Liquids/Petrol.pattern)Dots, $(Liquids/Waste.pattern)Dots, $(Liquids/Money.pattern)Dots
);
vec3 dotsAt(vec3 lie, vec2 p, float t) { return dots(p * lie.x - vec2(t * lie.y, 0), lie.z); }

// Patterns. p = (along, across) in units; d = the nearest of their dots; a = how much it glows by itself. rgb is a difference from the body colour for which the pattern
// was painted, so that any liquid can have any of them.
vec4 water(vec2 p, float t, vec3 d) {
    vec3 c = mix(vec3(.10, .50, .96), vec3(.20, .74, 1.), smoothstep(-.8, .6, p.y + .15 * sin(p.x * 2.2 - t * 5.)));
    float band = smoothstep(.80, .90, sin(p.x * 1.9 - t * 5. + 2.4 * p.y + .5 * sin(p.y * 2. + p.x * .7)) * .5 + .5);
    c = mix(c, vec3(.72, .94, 1.), band * .85);
    if (hash(d.yz) > .55) c = mix(c, vec3(.90, .99, 1.), smoothstep(.24, .18, d.x));
    return vec4(c - vec3(.20, .74, 1.), .12);
}

vec4 acid(vec2 p, float t, vec3 d) {
    vec3 c = mix(vec3(.30, .72, .05), vec3(.66, .95, .12), smoothstep(-.7, .6, p.y + .2 * sin(p.x * 1.6 - t * 3.)));
    float r = .2 + .17 * hash(d.yz + 3.);
    if (hash(d.yz) > .25) {    // hollow rings
        c = mix(c, vec3(.93, 1., .55), smoothstep(r, r - .06, d.x));
        c = mix(c, vec3(.55, .90, .10), smoothstep(r - .09, r - .15, d.x));
    }
    return vec4(c - vec3(.66, .95, .12), .3);
}

// Red, orange, yellow, pale: three soft steps between `from` and `to`.
vec3 flame(float heat, vec3 from, vec3 to) {
    vec3 k = smoothstep(from, to, vec3(heat));
    vec3 c = mix(vec3(.93, .20, .12), vec3(1., .48, .08), k.x);
    return mix(mix(c, vec3(1., .80, .16), k.y), vec3(1., .97, .70), k.z);
}

vec4 fire(vec2 p, float t, vec3 d) {
    float n = noise(vec2(p.x * 1.5 - t * 5., p.y * 2.2)) + .5 * noise(vec2(p.x * 3.2 - t * 8., p.y * 4.));
    return vec4(flame(n * .95 + .62 - abs(p.y) * 1.15, vec3(.45, .78, 1.12), vec3(.62, .92, 1.25)) - vec3(1., .48, .08), .6);
}

vec4 foam(vec2 p, float t, vec3 d) {
    vec3 c = mix(vec3(.93, .66, .88), vec3(1., .93, .98), smoothstep(.1, .75, smoothstep(.75, .1, d.x)));
    return vec4(mix(c, vec3(1.), smoothstep(.30, .22, d.x) * .7) - vec3(1., .89, .96), .15);
}

vec4 petrol(vec2 p, float t, vec3 d) {
    float k = p.y + .35 * sin(p.x * 1.1 - t * 2.) + .18 * sin(p.x * 2.7 + 1. - t * 3.);
    vec3 c = mix(vec3(.12, .09, .22), vec3(.23, .18, .38), smoothstep(-.6, .7, k));
    float s = (k + .30) * 1.25;    // one rainbow band
    vec3 rainbow = .58 + .42 * cos(6.2832 * (s * .62 + vec3(.02, .36, .68)));
    return vec4(mix(c, rainbow, smoothstep(.0, .12, s) * smoothstep(1.15, .9, s) * .92) - vec3(.23, .18, .38), .06);
}

vec4 waste(vec2 p, float t, vec3 d) {
    vec3 c = mix(vec3(.38, .25, .12), vec3(.60, .42, .18), smoothstep(.3, .62, noise(p * vec2(1.3, 2.) + .7 * sin(p.yx * 2.1) - vec2(t * 1.2, 0))));
    float r = .22 + .14 * hash(d.yz + 1.);
    vec3 lump = hash(d.yz) > .5 ? vec3(.52, .60, .16) : vec3(.25, .15, .08);
    if (hash(d.yz + 9.) > .2) c = mix(c, lump, smoothstep(r, r - .05, d.x));
    return vec4(c - vec3(.60, .42, .18), 0.);
}

vec4 money(vec2 p, float t, vec3 d) {
    vec3 coin = mix(vec3(1., .66, .08), vec3(1., .85, .25), smoothstep(.45, .38, d.x));
    coin = mix(coin, vec3(1., .70, .10), smoothstep(.34, .30, d.x));
    coin = mix(coin, vec3(1., .93, .55), smoothstep(.20, .14, d.x));
    vec3 c = mix(vec3(.10, .55, .34), vec3(.72, .38, .04), smoothstep(.53, .50, d.x));
    return vec4(mix(c, coin, smoothstep(.49, .46, d.x)) - vec3(1., .77, .18), .15);
}

// A liquid of any colour: the pattern of the nearest, shifted to its own body colour.
vec4 liquid(vec3 body, vec2 p, float t) {
    vec4 l;
    int pattern = patternOf(body);
    vec3 d = dotsAt(LIQUID_DOTS[pattern], p, t);
    switch (pattern) {
        case 0: l = $(Liquids/Water.pattern)(p, t, d); break;
        case 1: l = $(Liquids/Acid.pattern)(p, t, d); break;
        case 2: l = $(Liquids/Fire.pattern)(p, t, d); break;
        case 3: l = $(Liquids/Foam.pattern)(p, t, d); break;
        case 4: l = $(Liquids/Petrol.pattern)(p, t, d); break;
        case 5: l = $(Liquids/Waste.pattern)(p, t, d); break;
        default: l = $(Liquids/Money.pattern)(p, t, d);
    }
    return vec4(clamp(l.rgb + body, 0., 1.), l.a);
}
