#pragma once
#include "engine/core/enum_names.h"
#include "engine/render/sprite.h"
#include "engine/ui/graphic.h"

namespace engine {

enum class Toward { Right, Left, Up, Down };
constexpr NameTable<Toward, 4> NamesOf(Toward) {
    return {{{Toward::Right, "right"}, {Toward::Left, "left"}, {Toward::Up, "up"}, {Toward::Down, "down"}}};
}

/// A picture of an atlas, sliced if it has slices; without one a plain area.
class Image : public Graphic {
public:
    const SpritePtr& GetSprite() const { return sprite; }
    void SetSprite(SpritePtr newSprite);
    void UseNativeSize();

    /// From 0 to 1: how much of the picture is there. A sliced picture gets shorter, any other is cut.
    float Fill() const { return fill; }
    void SetFill(float share);
    void SetFillToward(Toward direction);

    /// Of the slices; 0 lets them grow with the height.
    void SetCornerScale(float scale);

    /// Without a picture it is a plain area, or else nothing until it gets one.
    bool isPlain = true;

    /// Where the picture has less alpha than this it is not hit.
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

/// A whole texture, or a window of it that may run over its edges.
class RawImage : public Graphic {
public:
    const TexturePtr& GetTexture() const { return texture; }
    void SetTexture(TexturePtr newTexture);
    /// In shares of the texture from its lower left; beyond 0..1 it repeats.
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
