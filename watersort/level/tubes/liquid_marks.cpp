/*
 * Redraws the marks on a liquid only when something visible has changed. LateStep() compares the
 * liquid's lean and items with the copies drawn last and, on a difference, stores them and calls
 * MarkChanged(). BuildShape() then works from those copies, taking only surface positions from the
 * liquid itself.
 */
#include "watersort/level/tubes/liquid_marks.h"

#include "engine/content/content.h"
#include "engine/scene/object.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

namespace watersort {

namespace {
/// Liquids on which a white mark would not be seen.
constexpr std::array<Colour, 6> pale{1, 3, 7, 9, 15, 16};
constexpr Color onDark{1, 1, 1, .62f}, onPale{.09f, .196f, .29f, .38f};
}  // namespace

void LiquidMarks::LateStep(float seconds) {
    if (!liquid) return;
    constexpr float upright = .1f, fadeIn = .5f;
    const float nowLean = liquid->Lean();
    // Leaning hides the question marks at once, while upright they fade in over half a second: a
    // step of .1 s adds .2 to the alpha.
    const float wanted = std::abs(nowLean) < upright ? std::min(1.f, questions + seconds / fadeIn) : 0;
    if (wanted == questions && nowLean == lean && items == liquid->water.Items()) return;
    questions = wanted;
    lean = nowLean;
    items = liquid->water.Items();
    MarkChanged();
}

void LiquidMarks::BuildShape(Shape& shape) {
    const Vec2 origin = transform.Rect().min, up = Glass::Up(lean), right = Glass::Right(lean);
    float units = 0;
    for (const WaterItem& item : items) {
        units += item.fill;
        // A unit that is still being poured gets no mark, but its fill is already counted, so the
        // marks above it stay in place.
        if (item.fill < 1 || !(item.isHidden || showsColours)) continue;
        const SpritePtr sprite = Content::Instance().GetSprite(item.isHidden ? std::string("icon-question")
                                                                             : fmt::format("mark-{:02}", item.colour));
        Color color = std::ranges::find(pale, item.colour) != pale.end() ? onPale : onDark;
        // Replaces the tint chosen by colour, so the question mark looks the same over every
        // hidden colour.
        if (item.isHidden) color = {1, 1, 1, questions};

        // Half a unit below the item's top is its middle: for the third full unit, 2.5.
        const Glass::Surface middle = Glass::SurfaceOf(liquid->AreaOf(units - .5f), lean);
        const Vec2 at = origin + up * middle.height + right * ((middle.left + middle.right) / 2);
        constexpr float side = 56;
        const Vec2 whole(sprite->texture->Width(), sprite->texture->Height());
        shape.AddRect({at - side / 2, Vec2(side)}, {sprite->area.min / whole, sprite->area.size / whole}, color,
                      sprite->texture);
    }
}

}  // namespace watersort
