// For disabled widgets: nearly grey, a little paler, with the cool tint of the evening scenes.
#pragma ready for pictures words
vec4 Shade(vec4 drawn) {
    float light = dot(drawn.rgb, vec3(.299, .587, .114));
    return vec4(mix(light, .76 * drawn.a, .4) * vec3(.92, .99, 1.), drawn.a);
}
