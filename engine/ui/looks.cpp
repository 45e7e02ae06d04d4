/*
 * Runs tweens on the opacity, colour or fill of an object's components. Each Property pairs a
 * reader with a writer that pass values as Vec4, whatever their real type. The public functions
 * find the component, and Start() hands it to Motion together with the matching property.
 */
#include "engine/ui/looks.h"

#include "engine/core/console.h"
#include "engine/motion/motion.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/image.h"

namespace engine {

namespace {
Vec4 ToVector(Color color) { return {color.r, color.g, color.b, color.a}; }

// Single numbers travel in x. The casts are unchecked, so a property may only be started with a
// target of its type, as the functions below do.
constexpr Property groupAlpha{
    [](Tracked& target) { return Vec4(static_cast<AlphaGroup&>(target).alpha); },
    [](Tracked& target, Vec4 value) { static_cast<AlphaGroup&>(target).alpha = value.x; },
};
constexpr Property graphicAlpha{
    [](Tracked& target) { return Vec4(static_cast<Graphic&>(target).Alpha()); },
    [](Tracked& target, Vec4 value) { static_cast<Graphic&>(target).SetAlpha(value.x); },
};
constexpr Property graphicColor{
    [](Tracked& target) { return ToVector(static_cast<Graphic&>(target).GetColor()); },
    [](Tracked& target, Vec4 value) { static_cast<Graphic&>(target).SetColor({value.x, value.y, value.z, value.w}); },
};
constexpr Property imageFill{
    [](Tracked& target) { return Vec4(static_cast<Image&>(target).Fill()); },
    [](Tracked& target, Vec4 value) { static_cast<Image&>(target).SetFill(value.x); },
};

/// If the target is missing, the tween changes nothing, but ends on time for code that waits for it.
Tween Start(Object& object, Component* target, const Property& property, Vec4 to, float seconds) {
    if (target) return Motion::Instance().Start(object, *target, property, to, seconds);
    Console::Warning("'{}' cannot change its opacity, colour or fill: it has no component for that", object.name);
    // A tween from 0 to 1 without a function keeps the timing, so that waiting code goes on as
    // usual.
    return Change(object, 0, 1, seconds, {});
}
}  // namespace

Tween FadeTo(Object& object, float alpha, float seconds) {
    // The group comes first, because it fades everything below as well. With a group present, the
    // object's own graphic keeps its alpha.
    if (AlphaGroup* group = object.Get<AlphaGroup>()) return Start(object, group, groupAlpha, Vec4(alpha), seconds);
    return Start(object, object.Get<Graphic>(), graphicAlpha, Vec4(alpha), seconds);
}

Tween ColorTo(Object& object, Color color, float seconds) {
    return Start(object, object.Get<Graphic>(), graphicColor, ToVector(color), seconds);
}

Tween FillTo(Object& object, float fill, float seconds) {
    return Start(object, object.Get<Image>(), imageFill, Vec4(fill), seconds);
}

}  // namespace engine
