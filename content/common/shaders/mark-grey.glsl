// Removes the colours and keeps the brightness.
#pragma ready for pictures words
vec4 Shade(vec4 drawn) {
    return vec4(vec3(dot(drawn.rgb, vec3(.299, .587, .114))), drawn.a);
}
