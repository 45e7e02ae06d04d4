/*
 * Offers movements of an object as tweens. Each function packs its goal into a Vec4 and passes it
 * to Motion with one of the constant properties below. Motion calls the property's getter when the
 * tween begins and its setter whenever it shows a value. Punches and paths also pass a course,
 * which changes the meaning of the goal: a punch gives an offset from the start, and a path does
 * not use it.
 */
#include "engine/motion/motion.h"

namespace engine {

namespace {
// The cast is not checked, so these properties fit only targets that are an Object. Start below
// passes the object as its own target.
Transform& Of(Tracked& target) { return static_cast<Object&>(target).transform; }

// Motion keeps the address of a property and recognises swings of the same value by it, so there
// must be one lasting constant per value and not a copy per tween.
constexpr Property anchoredPosition{
    [](Tracked& target) { return Vec4(Of(target).AnchoredPosition(), 0, 0); },
    [](Tracked& target, Vec4 value) { Of(target).SetAnchoredPosition(Vec2(value)); },
};
// The other coordinate is read anew at each set, so tweens of x and of y can run on one object
// together.
constexpr Property anchoredX{
    [](Tracked& target) { return Vec4(Of(target).AnchoredPosition().x); },
    [](Tracked& target, Vec4 value) { Of(target).SetAnchoredPosition({value.x, Of(target).AnchoredPosition().y}); },
};
// The y coordinate travels in the x of the Vec4, which is where single numbers are read back.
constexpr Property anchoredY{
    [](Tracked& target) { return Vec4(Of(target).AnchoredPosition().y); },
    [](Tracked& target, Vec4 value) { Of(target).SetAnchoredPosition({Of(target).AnchoredPosition().x, value.x}); },
};
constexpr Property localPosition{
    [](Tracked& target) { return Vec4(Of(target).Position(), 0); },
    [](Tracked& target, Vec4 value) { Of(target).SetPosition(Vec3(value)); },
};
constexpr Property worldPosition{
    [](Tracked& target) { return Vec4(Of(target).WorldPosition(), 0); },
    [](Tracked& target, Vec4 value) { Of(target).SetWorldPosition(Vec3(value)); },
};
constexpr Property scaleFactors{
    [](Tracked& target) { return Vec4(Of(target).Scale(), 0); },
    [](Tracked& target, Vec4 value) { Of(target).SetScale(Vec3(value)); },
};
// The last field marks angles, for which Begin shifts the start to take the shorter way.
constexpr Property turn{
    [](Tracked& target) { return Vec4(Of(target).Angles(), 0); },
    [](Tracked& target, Vec4 value) { Of(target).SetAngles(Vec3(value)); },
    true,
};
constexpr Property rectWidth{
    [](Tracked& target) { return Vec4(Of(target).Width()); },
    [](Tracked& target, Vec4 value) { Of(target).SetWidth(value.x); },
};
constexpr Property rectHeight{
    [](Tracked& target) { return Vec4(Of(target).Height()); },
    [](Tracked& target, Vec4 value) { Of(target).SetHeight(value.x); },
};

Tween Start(Object& object, const Property& property, Vec4 to, float seconds,
            std::optional<Motion::Course> course = {}) {
    // The object is passed twice: as the one by which StopTweensBelow finds the tween, and as the
    // target that is changed.
    return Motion::Instance().Start(object, object, property, to, seconds, std::move(course));
}
Tween Punch(Object& object, const Property& property, Vec3 amount, float seconds, int swings, float elasticity) {
    // At least 1 swing is needed, because with 0 Motion would follow the course's empty path and
    // set the value to 0.
    return Start(object, property, Vec4(amount, 0), seconds,
                 {{.swings = std::max(swings, 1), .elasticity = elasticity}});
}
}  // namespace

Tween MoveTo(Object& object, Vec2 position, float seconds) {
    return Start(object, anchoredPosition, Vec4(position, 0, 0), seconds);
}
Tween MoveXTo(Object& object, float x, float seconds) { return Start(object, anchoredX, Vec4(x), seconds); }
Tween MoveYTo(Object& object, float y, float seconds) { return Start(object, anchoredY, Vec4(y), seconds); }
Tween MoveLocalTo(Object& object, Vec3 position, float seconds) {
    return Start(object, localPosition, Vec4(position, 0), seconds);
}
Tween MoveInWorldTo(Object& object, Vec3 position, float seconds) {
    return Start(object, worldPosition, Vec4(position, 0), seconds);
}
Tween ScaleTo(Object& object, Vec3 scale, float seconds) {
    return Start(object, scaleFactors, Vec4(scale, 0), seconds);
}
Tween ScaleTo(Object& object, float scale, float seconds) { return ScaleTo(object, Vec3(scale), seconds); }
// From 0, a goal of 270 goes 90 degrees back, while a goal of 360 makes a full turn.
Tween TurnTo(Object& object, Vec3 angles, float seconds) { return Start(object, turn, Vec4(angles, 0), seconds); }
Tween WidthTo(Object& object, float width, float seconds) { return Start(object, rectWidth, Vec4(width), seconds); }
Tween HeightTo(Object& object, float height, float seconds) { return Start(object, rectHeight, Vec4(height), seconds); }

// The object's own position becomes the first point only when the tween begins, so a delay or an
// earlier part of a sequence may still move it.
Tween MoveAlong(Object& object, std::span<const Vec3> points, float seconds, Bend bend) {
    return Start(object, localPosition, {}, seconds, {{.points = {points.begin(), points.end()}, .bend = bend}});
}
// The path is used as it stands, so the object jumps to it if it is elsewhere.
Tween MoveAlong(Object& object, Path path, float seconds) {
    return Start(object, localPosition, {}, seconds, {{.path = std::move(path)}});
}

Tween PunchAngle(Object& object, float degrees, float seconds, int swings, float elasticity) {
    return Punch(object, turn, {0, 0, degrees}, seconds, swings, elasticity);
}
// With a scale of 1, an amount of .2 and 1 swing, the scale is 1 + .2 * .5 = 1.1 halfway and 1
// again at the end.
Tween PunchScale(Object& object, float amount, float seconds, int swings, float elasticity) {
    return Punch(object, scaleFactors, Vec3(amount), seconds, swings, elasticity);
}

}  // namespace engine
