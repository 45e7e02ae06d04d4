// Makes the image lighter, as under a lamp, or darker if `_Bright` is below 1.
value _Bright = 1.5;

vec4 Shade(vec4 drawn) {
    float bright = _Bright.x;
    vec3 lit = bright > 1. ? mix(vec3(drawn.a), drawn.rgb, 1. / bright) : drawn.rgb * bright;
    return vec4(lit, drawn.a);
}
