/*
 * Builds a flower from copies of one petal and lets it unfold. The constructor turns the tubes
 * into a list of colours, makes a petal for each of them and spreads the petals evenly over a full
 * circle, alternately in front and behind. Open() then unfolds them in the order in which they
 * were created.
 */
#include "watersort/home/settlement/bloom.h"

#include "engine/ui/image.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/tools/lists.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr size_t fewestPetals = 6, mostPetals = 12;
constexpr float front = 10, behind = 18;  ///< from the middle to the foot of a petal

/// Returns the colours in the order of the tubes. If there are only a few, they are repeated, so that the flower is
/// complete.
std::vector<Colour> PetalColours(const std::vector<Tube>& tubes) {
    std::vector<Colour> colours;
    for (const Tube& tube : tubes)
        for (const Unit& unit : tube.units) AddOnce(colours, unit.colour);
    const size_t count = std::min(colours.size(), mostPetals);
    colours.resize(count);
    // Adds whole rounds until there are at least six: four colours give eight petals, five give
    // ten. An empty list has to be left out, as it would never grow.
    while (!colours.empty() && colours.size() < fewestPetals)
        for (size_t i = 0; i < count; ++i) colours.push_back(colours[i]);
    return colours;
}
}  // namespace

Bloom::Bloom(Object& flower, const std::vector<Tube>& sorted) {
    Object& model = flower.Child(0);
    // Looked up while it is still the last child, because the copies of the petal become children
    // of the flower too.
    heart = &flower.Child(flower.ChildCount() - 1);
    const std::vector<Colour> colours = PetalColours(sorted);
    for (size_t i = 0; i < colours.size(); ++i) {
        Object& petal = model.Copy(&flower);
        petal.transform.SetAngle(-360 * float(i) / float(colours.size()));
        const bool isBehind = i % 2 == 1;
        for (Object* part : petal.Children()) part->transform.SetAnchoredPosition({0, isBehind ? behind : front});
        petal.Child(0).Get<Image>()->SetColor(NameToColor(colours[i]));
        petals.emplace_back(&petal);
        if (isBehind) petal.MoveToBack();
    }
    model.SetActive(false);
    heart->MoveToFront();
}

Tween Bloom::Open() {
    constexpr float apart = .045f, seconds = .26f;
    Sequence opening;
    float start = 0;
    for (const Ref<Object>& petal : petals) {
        petal->transform.SetScale(0);
        opening.Join(ScaleTo(*petal.Get(), 1, seconds).Eased(Ease::OutBack).After(start));
        start += apart;
    }
    heart->transform.SetScale(0);
    // After the loop, `start` is one step past the last petal, so the heart begins together with
    // that petal: with twelve petals at .495 seconds, ending at .755.
    opening.Join(ScaleTo(*heart.Get(), 1, seconds).Eased(Ease::OutBack).After(start - apart));
    return opening.Run(*this);
}

}  // namespace watersort
