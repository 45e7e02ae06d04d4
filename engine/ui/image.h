#pragma once
#include "engine/core/enum_names.h"
#include "engine/render/sprite.h"
#include "engine/ui/graphic.h"

namespace engine {

enum class Toward { Right, Left, Up, Down };
constexpr NameTable<Toward, 4> NamesOf(Toward) {
    return {{{Toward::Right, "right"}, {Toward::Left, "left"}, {Toward::Up, "up"}, {Toward::Down, "down"}}};
}

/// Shows a sprite of an atlas, sliced if it has slices. Without a sprite it is a plain area.
class Image : public Graphic {
public:
    const SpritePtr& GetSprite() const { return sprite; }
    void SetSprite(SpritePtr newSprite);
    void UseNativeSize();

    /// How much of the image is shown, from 0 to 1. A sliced image gets shorter, any other is cut.
    float Fill() const { return fill; }
    void SetFill(float share);
    void SetFillToward(Toward direction);

    /// The scale of the slices; 0 scales them with the height.
    void SetCornerScale(float scale);

    /// Whether it is a plain area while it has no sprite. Otherwise it shows nothing until it gets one.
    bool isPlain = true;

    /// Points where the image has less alpha than this are not hit.
    float leastHitAlpha = 0;
    bool IsHit(Vec2 point) const override;

protected:
    void BuildShape(Shape& shape) override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    void AddCut(Shape& shape, Rect place, Rect uv);
    void AddSlices(Shape& shape, Rect place, Rect uv);

    SpritePtr sprite;
    float fill = 1, cornerScale = 1;
    Toward toward = Toward::Right;
};

/// Shows a texture, or a section of it that may extend beyond its edges.
class RawImage : public Graphic {
public:
    const TexturePtr& GetTexture() const { return texture; }
    void SetTexture(TexturePtr newTexture);
    /// In fractions of the texture from its lower left. Beyond 0 to 1 the texture repeats.
    void SetWindow(Rect newWindow);
    Rect Window() const { return window; }

protected:
    void BuildShape(Shape& shape) override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    TexturePtr texture;
    Rect window{{0, 0}, {1, 1}};
};

}  // namespace engine
