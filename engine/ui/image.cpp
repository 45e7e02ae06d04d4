/*
 * Turns a sprite or texture into textured rectangles for the canvas. BuildShape() chooses between
 * a plain area, a single cut rectangle and up to nine slices, and the fill shortens each of them
 * toward one side. Places count upwards from the lower edge but texture rows count downwards, so
 * the code flips y wherever it goes from one to the other.
 */
#include "engine/ui/image.h"

#include "engine/scene/object.h"

#include <algorithm>

namespace engine {

namespace {
/// Where the borders of the slices lie along one axis, in the rectangle and in the texture.
struct Lines {
    float place[4], texture[4];
};

// The outer sections keep their scaled size and the middle one takes the rest. From 0 with length
// 100, borders 10 and 20 and scale 2, the places are 0, 20, 60 and 100. If the sprite is 40 long
// and covers the texture from 0 to 1, the texture lines are 0, .25, .5 and 1.
Lines LinesOf(float from, float length, float before, float after, float scale, float textureFrom, float textureLength,
              float whole) {
    return {{from, from + before * scale, from + length - after * scale, from + length},
            {textureFrom, textureFrom + textureLength * before / whole,
             textureFrom + textureLength * (1 - after / whole), textureFrom + textureLength}};
}

/// The part of a rectangle that is filled.
Rect PartOf(Rect whole, Toward toward, float length) {
    // Filling toward the left or down starts at the opposite edge, so the lower corner moves. Of a
    // width of 100 from 0, a length of 30 toward the left covers 70 to 100. This needs the old
    // size, which is overwritten afterwards.
    if (toward == Toward::Left) whole.min.x += whole.size.x - length;
    if (toward == Toward::Down) whole.min.y += whole.size.y - length;
    (toward == Toward::Left || toward == Toward::Right ? whole.size.x : whole.size.y) = length;
    return whole;
}
}  // namespace

void Image::SetSprite(SpritePtr newSprite) {
    if (newSprite == sprite) return;
    sprite = std::move(newSprite);
    MarkChanged();
}

void Image::UseNativeSize() {
    if (sprite) transform.SetSize(sprite->size);
}

void Image::SetFill(float share) {
    share = std::clamp(share, 0.f, 1.f);
    if (share == fill) return;
    fill = share;
    MarkChanged();
}

void Image::SetFillToward(Toward direction) {
    if (direction == toward) return;
    toward = direction;
    MarkChanged();
}

void Image::SetCornerScale(float scale) {
    if (scale == cornerScale) return;
    cornerScale = scale;
    MarkChanged();
}

bool Image::IsHit(Vec2 point) const {
    const Rect place = transform.Rect();
    if (!place.Contains(point)) return false;
    // Without a limit or a texture the whole rectangle counts, and no pixel has to be read.
    if (leastHitAlpha <= 0 || !sprite || !sprite->texture) return true;
    const Vec2 share = (point - place.min) / place.size;
    const Vec2 texel = sprite->area.At({share.x, 1 - share.y});
    const Pixels pixel = sprite->texture->Read(int(texel.x), int(texel.y), 1, 1);
    // The last byte of the single pixel is its alpha. A limit of .5 gives 127.5, so 128 is hit and
    // 127 is not.
    return pixel.data.back() >= leastHitAlpha * 255;
}

void Image::BuildShape(Shape& shape) {
    const Rect place = transform.Rect();
    if (fill <= 0 || place.size.x <= 0 || place.size.y <= 0) return;
    const bool isLevel = toward == Toward::Left || toward == Toward::Right;
    const float length = isLevel ? place.size.x : place.size.y;
    if (!sprite || !sprite->texture) {
        if (isPlain) shape.AddRect(PartOf(place, toward, length * fill), {}, GetColor(), nullptr);
        return;
    }
    const Vec2 whole(sprite->texture->Width(), sprite->texture->Height());
    const Rect uv{sprite->area.min / whole, sprite->area.size / whole};
    if (sprite->IsSliced())
        AddSlices(shape, place, uv);
    else
        AddCut(shape, place, uv);
}

void Image::AddCut(Shape& shape, Rect place, Rect uv) {
    const bool isLevel = toward == Toward::Left || toward == Toward::Right;
    const Rect part = PartOf(place, toward, (isLevel ? place.size.x : place.size.y) * fill);
    const Vec2 from = (part.min - place.min) / place.size, share = part.size / place.size;
    // The window starts at the upper edge of the part. Filled upwards to .25, the part is the
    // lowest quarter: from.y is 0 and share.y is .25, so the window runs from .75 to 1 of the
    // sprite's height.
    const Rect window{uv.At({from.x, 1 - from.y - share.y}), uv.size * share};
    shape.AddRect(part, window, GetColor(), sprite->texture);
}

void Image::AddSlices(Shape& shape, Rect place, Rect uv) {
    const Vec4 border = sprite->slices;
    const Vec2 borders(border.x + border.z, border.y + border.w);
    float scale = cornerScale > 0 ? cornerScale : place.size.y / sprite->size.y;
    // Borders must not overlap, so the scale shrinks until both fit. Borders of 60 together in a
    // width of 30 allow at most .5.
    if (borders.x > 0) scale = std::min(scale, place.size.x / borders.x);
    if (borders.y > 0) scale = std::min(scale, place.size.y / borders.y);
    if (fill < 1) {
        const bool isLevel = toward == Toward::Left || toward == Toward::Right;
        const float length = isLevel ? place.size.x : place.size.y, least = (isLevel ? borders.x : borders.y) * scale;
        // A sliced image never gets shorter than its two borders, which would otherwise overlap.
        // With length 200, borders of 40 together and scale 1, a fill of .1 gives 40 instead of
        // 20.
        place = PartOf(place, toward, std::max(length * fill, std::min(length, least)));
    }
    const Lines x = LinesOf(place.min.x, place.size.x, border.x, border.z, scale, uv.min.x, uv.size.x, sprite->size.x);
    // Going upwards, the lower border (w) comes first and the upper one (y) last. The texture is
    // followed from its lower edge with a negative length.
    const Lines y =
        LinesOf(place.min.y, place.size.y, border.w, border.y, scale, uv.min.y + uv.size.y, -uv.size.y, sprite->size.y);
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Rect part{{x.place[column], y.place[row]},
                            {x.place[column + 1] - x.place[column], y.place[row + 1] - y.place[row]}};
            // The middle sections vanish when the borders take up all the room, and borders of 0
            // leave no outer ones.
            if (part.size.x <= 0 || part.size.y <= 0) continue;
            // Texture y falls from row to row, so the next row's line is the smaller one and the
            // size stays positive.
            const Vec2 from(x.texture[column], y.texture[row + 1]), to(x.texture[column + 1], y.texture[row]);
            shape.AddRect(part, {from, to - from}, GetColor(), sprite->texture);
        }
}

void Image::CopyFrom(const Component& source, const CopyMap& copies) {
    Graphic::CopyFrom(source, copies);
    const auto& from = static_cast<const Image&>(source);
    sprite = from.sprite;
    fill = from.fill;
    cornerScale = from.cornerScale;
    toward = from.toward;
    leastHitAlpha = from.leastHitAlpha;
    isPlain = from.isPlain;
}

void RawImage::SetTexture(TexturePtr newTexture) {
    if (newTexture == texture) return;
    texture = std::move(newTexture);
    MarkChanged();
}

void RawImage::SetWindow(Rect newWindow) {
    if (newWindow == window) return;
    window = newWindow;
    MarkChanged();
}

void RawImage::BuildShape(Shape& shape) {
    const Vec2 end = window.Max();
    const bool repeats = window.min.x < 0 || window.min.y < 0 || end.x > 1 || end.y > 1;
    if (texture && repeats) texture->SetRepeats(true);
    // The window counts from the lower left, so its upper edge becomes the start: a window of
    // height .25 from 0 starts at .75.
    shape.AddRect(transform.Rect(), {{window.min.x, 1 - end.y}, window.size}, GetColor(), texture);
}

void RawImage::CopyFrom(const Component& source, const CopyMap& copies) {
    Graphic::CopyFrom(source, copies);
    const auto& from = static_cast<const RawImage&>(source);
    texture = from.texture;
    window = from.window;
}

}  // namespace engine
