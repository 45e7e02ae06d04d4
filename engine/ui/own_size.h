#pragma once
#include "engine/scene/object.h"

#include <optional>

namespace engine {

/// The sides of a rectangle as far as they are known.
struct Sides {
    std::optional<float> width, height;
    Vec2 Or(Vec2 otherwise) const { return {width.value_or(otherwise.x), height.value_or(otherwise.y)}; }
};

/// Part of a component that gives its object the size of its content, on the sides that nobody has written: a row with
/// what stands in it, a text with its words, a picture that keeps its form. Once somebody else sets such a side, it
/// stays as he wants it.
class OwnSize : public Arranger {
public:
    explicit OwnSize(Object& object) : owner(object) {}

    void FollowContent(bool withWidth, bool withHeight);
    bool FollowsWidth() const { return followsWidth; }
    bool FollowsHeight() const { return followsHeight; }

    void Arrange() final;
    bool IsArrangedByParent() const override { return true; }

    /// How large the object would be in a room of that size.
    Vec2 SizeIn(Vec2 room) const;
    /// Takes the size on the sides that follow, and places the content.
    void Take(Vec2 size);

    /// The size of any object in a room of that size.
    static Vec2 SizeOf(const Object& object, Vec2 room);

protected:
    /// The size of the content. Sides that are known need no answer.
    virtual Vec2 Measure(Sides known, Vec2 room) const = 0;
    virtual void PlaceContent() {}
    void CopyFollowing(const OwnSize& other);

private:
    Object& owner;
    bool followsWidth = false, followsHeight = false;
    Vec2 taken{0};  ///< what it has made of the object's size delta
};

/// Keeps the form of its rectangle: the height follows the width, or the other way round.
class AspectKeeper : public Component, public OwnSize {
public:
    AspectKeeper() : OwnSize(object) {}
    float widthPerHeight = 1;

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
};
DESCRIBE(AspectKeeper, widthPerHeight)

}  // namespace engine
