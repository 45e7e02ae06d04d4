// Draws the water in a tube, clipped by the inside of the glass, and the stream that falls into it. `edge.r` of the
// vertices says what is drawn:
// - 0: a layer. `uv` is the position between the walls and above the lower edge of the layer.
// - 0.5: the surface, an ellipse with `uv` from -1 to 1.
// - 0.75: a stream, with `uv.x` from -1 to 1 across it.
// `edge.g` marks the lowest layer, or says how far a ring has spread over the surface. `edge.b` is the time of
// glittering water, whose colour is in the lower bits of `edge.r` and `edge.g`.
#pragma ready for areas
const vec2 glass = vec2(124., 588.);
const float arc = 10., seam = 5.;
const vec4 night = vec4(.043, .125, .188, 1.);

float InGlass(vec2 at) {
    vec2 fromMiddle = at - 62.;
    float outside = at.y > 62. ? abs(fromMiddle.x) - 62. : length(fromMiddle) - 62.;
    float pixel = length(vec2(dFdx(at.x), dFdy(at.x)));
    return clamp(.5 - outside / pixel, 0., 1.);
}

float Spark(vec2 at, float time) {
    vec2 cell = floor(at / 17.);
    vec2 chance = fract(sin(vec2(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)))) * 43758.5453);
    vec2 away = abs(at - (cell + .3 + .4 * chance) * 17.);
    float star = max(0., 1. - (away.x + away.y + 3. * sqrt(away.x * away.y)) / 7.);
    float shine = sin(6.2832 * (time + chance.x * 5.));
    return chance.y > .45 ? star * max(0., shine) * 1.6 : 0.;
}

vec3 Glitter() {
    float rest = mod(floor(edge.g * 255. + .5), 128.);
    return vec3(mod(floor(edge.r * 255. + .5), 64.) / 63., floor(rest / 8.) / 15., mod(rest, 8.) / 7.);
}

vec4 Glittering(vec4 water, vec2 at) {
    if (edge.b > 0.) water.rgb = mix(water.rgb, Glitter(), min(1., Spark(at, edge.b)));
    return water;
}

vec4 Layer(vec4 water, vec2 at) {
    float sagging = -arc * sqrt(max(0., 1. - uv.x * uv.x));
    float above = edge.g > .5 ? 1e3 : (uv.y - sagging) / fwidth(uv.y);
    float inside = clamp(above + .5, 0., 1.);
    float shade = clamp(above + seam / fwidth(uv.y) + .5, 0., 1.) - inside;
    return Glittering(water, at) * inside + night * (.16 * shade);
}

vec4 Surface(vec4 water) {
    float away = length(uv);
    float inside = clamp((1. - away) / fwidth(away) + .5, 0., 1.);
    float ring = edge.g > 0. ? smoothstep(.16, 0., abs(away - edge.g)) * (1. - edge.g) : 0.;
    return mix(water, vec4(1.), .5 * ring) * inside;
}

vec4 Stream(vec4 water, vec2 at) {
    float inside = clamp((1. - abs(uv.x)) / fwidth(uv.x) + .5, 0., 1.);
    water.rgb = mix(water.rgb, vec3(1.), .45 * smoothstep(.3, 0., abs(uv.x + .4)));
    water.rgb *= 1. - .16 * smoothstep(.3, .5, uv.x);
    return Glittering(water, at) * inside;
}

vec4 Shade(vec4 drawn) {
    vec2 at = share * glass;
    if (edge.r > .7) return Stream(drawn, at);
    return (edge.r > .25 ? Surface(drawn) : Layer(drawn, at)) * InGlass(at);
}
