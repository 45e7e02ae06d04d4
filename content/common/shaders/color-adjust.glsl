// Adjusts the brightness, then the saturation, then the contrast of a camera's whole image.
value _Brightness = 1;
value _Saturation = 1;
value _Contrast = 1;

vec4 Shade(vec4 drawn) {
    vec3 lit = drawn.rgb * _Brightness.x;
    vec3 grey = vec3(dot(lit, vec3(.2126, .7152, .0722)));
    return vec4(mix(vec3(.5), mix(grey, lit, _Saturation.x), _Contrast.x), drawn.a);
}
