#include "watersort/base/board/redeal.h"

#include "framework/tools/random_helper.h"
#include "watersort/base/board/board.h"

#include <algorithm>

namespace watersort {

namespace {
bool IsSorted(const Tube& tube) { return tube.IsPure() && tube.Count() > 1; }
bool IsFilled(const Tube& tube) { return tube.IsFilled(); }

/// Shuffles the colours of all tubes except those to keep. Every tube keeps its number of units.
std::vector<Tube> Deal(std::vector<Tube> tubes, bool (*isKept)(const Tube&)) {
    std::vector<Unit*> units;
    for (Tube& tube : tubes)
        if (!isKept(tube))
            for (Unit& unit : tube.units) units.push_back(&unit);
    std::vector<Colour> pool;
    for (const Unit* unit : units) pool.push_back(unit->colour);
    RandomHelper::Shuffle(pool);
    BreakRuns(pool);
    for (size_t i = 0; i < units.size(); ++i) units[i]->colour = pool[i];
    std::ranges::for_each(tubes, &Tube::RevealTop);
    return tubes;
}
}  // namespace

void BreakRuns(std::vector<Colour>& colours) {
    constexpr int longest = 3;
    const int last = int(colours.size()) - 1;
    for (int i = 0, run = 0; i < last; ++i) {
        run = colours[i] == colours[i + 1] ? run + 1 : 0;
        if (run < longest) continue;
        run = 0;
        for (int j = 0; j < last; ++j)
            if (colours[j] != colours[i] && colours[j + 1] != colours[i]) std::swap(colours[i], colours[j]);
    }
}

/// If no deal leaves a pour, tries again with all tubes that aren't full: on an endless board each colour may already
/// have a tube of its own without filling it.
std::vector<Tube> Redeal(const std::vector<Tube>& tubes) {
    constexpr int tries = 200;
    std::vector<Tube> dealt;
    for (const auto isKept : {IsSorted, IsFilled})
        for (int i = 0; i < tries; ++i)
            if (dealt = Deal(tubes, isKept); FirstUsefulMove(dealt)) return dealt;
    return dealt;
}

}  // namespace watersort
