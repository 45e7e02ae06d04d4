#include "watersort/base/board/redeal.h"

#include "framework/tools/random_helper.h"
#include "watersort/base/board/board.h"

#include <algorithm>

namespace watersort {

namespace {
using IsKept = bool (*)(const Tube& tube);
bool IsSorted(const Tube& tube) { return tube.IsPure() && tube.Count() > 1; }
bool IsFilled(const Tube& tube) { return tube.IsFilled(); }

bool Holds(const Tube& tube, Colour colour) {
    return std::ranges::find(tube.units, colour, &Unit::colour) != tube.units.end();
}

void BringToTop(Tube& tube, Colour colour) {
    const auto found = std::ranges::find(tube.units, colour, &Unit::colour);
    std::swap(found->colour, tube.units.back().colour);
}

/// Two tubes with a common colour get it to their tops. If neither has room, a third one takes it from one of them.
void MakePour(std::vector<Tube>& tubes, Colour common, IsKept isKept) {
    std::vector<Tube*> holders;
    for (Tube& tube : tubes)
        if (!isKept(tube) && Holds(tube, common) && holders.size() < 2) holders.push_back(&tube);
    for (Tube* holder : holders) BringToTop(*holder, common);
    if (holders.size() < 2 || !holders[0]->IsFull() || !holders[1]->IsFull()) return;

    auto open = std::ranges::find_if(tubes, [=](const Tube& tube) { return !isKept(tube) && !tube.IsFull(); });
    if (open == tubes.end()) open = std::ranges::find_if(tubes, [](const Tube& tube) { return !tube.IsFull(); });
    if (open != tubes.end()) std::swap(open->units.back().colour, holders[1]->units.back().colour);
}

std::vector<Tube> Deal(std::vector<Tube> tubes, IsKept isKept) {
    std::vector<Colour> pool;
    Colour common = 0;  // the first one that lies in the pool twice
    for (const Tube& tube : tubes) {
        if (isKept(tube)) continue;
        for (const Unit& unit : tube.units) {
            if (common == 0 && std::ranges::find(pool, unit.colour) != pool.end()) common = unit.colour;
            pool.push_back(unit.colour);
        }
    }
    RandomHelper::Shuffle(pool);
    BreakRuns(pool);

    auto next = pool.begin();
    const std::vector<Tube> before = tubes;
    for (size_t i = 0; i < tubes.size(); ++i)
        if (!isKept(before[i]))
            for (Unit& unit : tubes[i].units) unit.colour = *next++;
    const bool hasEmpty = std::ranges::any_of(tubes, &Tube::IsEmpty);
    if (!hasEmpty && common != 0 && !FirstUsefulMove(tubes)) MakePour(tubes, common, isKept);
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

/// On an endless board each colour may have a tube of its own, and none of them enough to fill it.
std::vector<Tube> Redeal(std::vector<Tube> tubes) {
    constexpr int tries = 20;
    std::vector<Tube> dealt = Deal(tubes, IsSorted);
    for (int i = 0; i < tries && !FirstUsefulMove(dealt); ++i) dealt = Deal(tubes, IsFilled);
    return dealt;
}

}  // namespace watersort
