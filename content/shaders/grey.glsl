// What cannot be used: without colour and a little paler.
vec4 Shade(vec4 drawn) {
    float light = dot(drawn.rgb, vec3(.299, .587, .114));
    return vec4(vec3(mix(light, .72 * drawn.a, .35)), drawn.a);
}
