// A slanted band of light moves across the image, once every `_Period` seconds.
value _Period = 2.4;
value _Strength = .55;

vec4 Shade(vec4 drawn) {
    float way = fract(seconds / _Period.x) * 3. - .6;
    float distance = abs(share.x + share.y * .25 - way);
    float light = _Strength.x * smoothstep(.16, 0., distance);
    return vec4(mix(drawn.rgb, vec3(drawn.a), light), drawn.a);
}
