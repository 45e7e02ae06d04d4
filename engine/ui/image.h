#pragma once
#include "engine/core/enum_names.h"
#include "engine/render/sprite.h"
#include "engine/ui/graphic.h"

namespace engine {

enum class Toward { Right, Left, Up, Down };
constexpr NameTable<Toward, 4> NamesOf(Toward) {
    return {{{Toward::Right, "right"}, {Toward::Left, "left"}, {Toward::Up, "up"}, {Toward::Down, "down"}}};
}

/// Shows a sprite, or a plain area if it has none. The borders of sliced sprites don't stretch with the image.
class Image : public Graphic {
public:
    const SpritePtr& GetSprite() const { return sprite; }
    void SetSprite(SpritePtr newSprite);
    void UseNativeSize();

    /// How much of the image is shown, from 0 to 1. A sliced image gets shorter, any other is cut.
    float Fill() const { return fill; }
    void SetFill(float share);
    void SetFillToward(Toward direction);

    /// Sets the scale of the borders that don't stretch. 0: in proportion to the height of the image.
    void SetCornerScale(float scale);

    /// Whether an image without a sprite shows a plain area in its colour. Otherwise it shows nothing.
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
    /// Sets the section of the texture to show, in fractions from its lower left. Beyond 0 to 1 the texture repeats.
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
