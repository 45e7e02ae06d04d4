#include "engine/ui/room_for_words.h"

#include "engine/scene/object.h"
#include "engine/ui/text.h"

namespace engine {

bool HasRoom(const Text& text) {
    const Vec2 size = text.transform.Size();
    const TextStyle style = text.Style();
    const float around = text.object.Parent() ? text.object.Parent()->transform.Width() : 0;
    if (!style.fits) return around <= 0 || size.x <= around + 1;

    TextLayout layout;
    layout.SetWords(text.Words(), style);
    layout.Arrange(size);
    if (!layout.Fits()) return false;
    // Sides without a size in the template grow with the words: beyond the row, or to a second line.
    return (!text.FollowsWidth() || size.x <= around + 1) &&
           (!text.FollowsHeight() || size.y <= style.lineSpacing * style.size + 1);
}

}  // namespace engine
