/*
 * Sizes an object by its content on the sides that follow it, while the other sides keep what
 * anchors and size delta give them. Arrange() leaves the work to a parent that sizes its children,
 * or else gets the size from SizeIn() and applies it with Take(). Subclasses supply Measure(),
 * which fills in the sides that SizeIn() left open.
 */
#include "engine/ui/content_sizer.h"

namespace engine {

void ContentSizer::FollowContent(bool withWidth, bool withHeight) {
    followsWidth = withWidth;
    followsHeight = withHeight;
    taken = owner.transform.SizeDelta();
    owner.ArrangeContent();
}

void ContentSizer::Arrange() {
    Object* parent = owner.Parent();
    if (parent && parent->GetArranger() && parent->GetArranger()->SizesChildren()) return parent->ArrangeContent();
    Take(SizeIn(parent ? parent->transform.Size() : owner.transform.Size()));
}

Vec2 ContentSizer::SizeIn(Vec2 room) const {
    const Transform& transform = owner.transform;
    const Vec2 delta = transform.SizeDelta(), outer = delta + room * (transform.AnchorMax() - transform.AnchorMin());
    Sides known;
    // A size delta that differs from taken was set by other code and counts as known: if taken.x
    // is 100 and delta.x is 120, the measured width is ignored.
    if (!followsWidth || delta.x != taken.x) known.width = outer.x;
    if (!followsHeight || delta.y != taken.y) known.height = outer.y;
    return known.width && known.height ? outer : known.Or(Measure(known, room));
}

void ContentSizer::Take(Vec2 size) {
    Vec2 delta = owner.transform.SizeDelta();
    // A side that other code has set stops following here, until FollowContent() or
    // CopyFollowing() turns it on again.
    followsWidth = followsWidth && delta.x == taken.x;
    followsHeight = followsHeight && delta.y == taken.y;
    if (followsWidth) delta.x = size.x;
    if (followsHeight) delta.y = size.y;
    taken = delta;
    owner.transform.SetSizeDelta(delta);
    PlaceContent();
}

Vec2 ContentSizer::SizeOf(const Object& object, Vec2 room) {
    if (const auto* sizer = dynamic_cast<const ContentSizer*>(object.GetArranger())) return sizer->SizeIn(room);
    const Transform& transform = object.transform;
    return transform.SizeDelta() + room * (transform.AnchorMax() - transform.AnchorMin());
}

void ContentSizer::CopyFollowing(const ContentSizer& other) {
    followsWidth = other.followsWidth;
    followsHeight = other.followsHeight;
    taken = other.taken;
}

Vec2 AspectKeeper::Measure(Sides known, Vec2) const {
    // With a ratio of 2, a known width of 100 gives a height of 50; with no known side the result
    // is 0 by 0.
    if (known.width) return {*known.width, *known.width / widthPerHeight};
    return {known.height.value_or(0) * widthPerHeight, known.height.value_or(0)};
}

void AspectKeeper::CopyFrom(const Component& source, const CopyMap&) {
    CopyFollowing(static_cast<const AspectKeeper&>(source));
}

}  // namespace engine
