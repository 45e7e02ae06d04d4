#pragma once
#include "engine/scene/object.h"

#include <optional>

namespace engine {

/// The width and height of a rectangle, each of them only if it is known.
struct Sides {
    std::optional<float> width, height;
    Vec2 Or(Vec2 otherwise) const { return {width.value_or(otherwise.x), height.value_or(otherwise.y)}; }
};

/// Base class of components that give their object the size of its content: rows, texts, and images that keep their
/// aspect ratio. Only sides without a size in the template follow the content, until other code sets them.
class ContentSizer : public Arranger {
public:
    explicit ContentSizer(Object& object) : owner(object) {}

    void FollowContent(bool withWidth, bool withHeight);
    bool FollowsWidth() const { return followsWidth; }
    bool FollowsHeight() const { return followsHeight; }

    void Arrange() final;
    bool IsArrangedByParent() const override { return true; }

    /// Returns how large the object would be in an area of that size.
    Vec2 SizeIn(Vec2 room) const;
    /// Sets the sides that follow the content to this size, and places the content.
    void Take(Vec2 size);

    /// Returns how large an object would be in an area of that size, whether or not its size follows its content.
    static Vec2 SizeOf(const Object& object, Vec2 room);

protected:
    /// Returns the size of the content. The result is ignored on sides that are known.
    virtual Vec2 Measure(Sides known, Vec2 room) const = 0;
    virtual void PlaceContent() {}
    void CopyFollowing(const ContentSizer& other);

private:
    Object& owner;
    bool followsWidth = false, followsHeight = false;
    Vec2 taken{0};  ///< the size delta that it has set, to notice changes by other code
};

/// Keeps the aspect ratio of its rectangle: the height follows the width, or the other way round.
class AspectKeeper : public Component, public ContentSizer {
public:
    AspectKeeper() : ContentSizer(object) {}
    float widthPerHeight = 1;

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
};
DESCRIBE(AspectKeeper, widthPerHeight)

}  // namespace engine
