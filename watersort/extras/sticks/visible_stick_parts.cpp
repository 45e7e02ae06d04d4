/*
 * Decides which parts of a stick show in front of a bead, and sizes two images of the bead to
 * match. Choose works with fractions, so ShowOver can apply its result to a bead of any height.
 */
#include "watersort/extras/sticks/visible_stick_parts.h"

#include "framework/tools/random_helper.h"

namespace watersort {

VisibleStickParts VisibleStickParts::Choose(const std::vector<int>& kinds, const std::vector<int>& hidden) {
    const size_t place = kinds.size() > 1 ? size_t(RandomHelper::Random(0, int(kinds.size()) - 1)) : 0;
    // A kind without a percentage hides nothing.
    const float seen = 1 - (place < hidden.size() ? float(hidden[place]) / 100 : 0);
    switch (kinds.empty() ? 0 : kinds[place]) {
        // Together the parts are longer than the bead, so they overlap and leave no gap.
        case 0: return {2 / 3.f, 2 / 3.f};
        // With 40 hidden, `seen` is .6 and each end shows .3, which leaves the middle .4 covered.
        case 1: return {seen / 2, seen / 2};
        case 2: return {seen / 2, seen / 2, 1 - seen};
        case 3: return {seen};
        default: return {};
    }
}

void VisibleStickParts::ShowOver(const Object& bead, float height) const {
    const auto show = [&](std::string_view part, float share, float upwards) {
        Transform& place = bead.Find(part)->transform;
        place.SetSize({place.Width(), share * height});
        place.SetAnchoredPosition({0, upwards * inwards * height});
    };
    show("imgTopShow", above, -1);
    show("imgDownShow", below, 1);
}

}  // namespace watersort
