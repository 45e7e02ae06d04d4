// Cuts a hole into a plain area. `_Center` contains its centre and half its size, in units of the outermost canvas. A
// circle has the radius `_R` instead of a size, and a rectangle has rounded corners.
#pragma ready for areas
value _Center = 0 0 0 0;
value _R = 0;
value GuideCircle = 0;
value GuideRect = 0;
value _Corner = 24;

vec4 Shade(vec4 drawn) {
    bool isCircle = GuideCircle.x > 0.;
    vec2 extent = isCircle ? vec2(_R.x) : _Center.zw;
    float corner = isCircle ? _R.x : min(_Corner.x, min(extent.x, extent.y));
    vec2 beyond = abs(canvas - _Center.xy) - extent + corner;
    float outside = length(max(beyond, 0.)) + min(max(beyond.x, beyond.y), 0.) - corner;
    bool isHole = isCircle || GuideRect.x > 0.;
    return isHole ? drawn * clamp(outside / fwidth(canvas.x) + .5, 0., 1.) : drawn;
}
