/*
 * Measures and reveals the run of equal colours at either end of a tube.
 */
#include "watersort/base/board/tube.h"

#include <algorithm>

namespace watersort {

namespace {
// Reverse iterators make the same search work from the top. In an empty range the predicate is
// never called, so `first` is not dereferenced.
template <class Iterator>
Iterator EndOfRun(Iterator first, Iterator last) {
    return std::find_if(first, last, [&](const Unit& unit) { return unit.colour != first->colour; });
}
}  // namespace

int Tube::TopRun() const { return int(EndOfRun(units.rbegin(), units.rend()) - units.rbegin()); }
int Tube::BottomRun() const { return int(EndOfRun(units.begin(), units.end()) - units.begin()); }

void Tube::RevealTop() {
    std::for_each(units.end() - TopRun(), units.end(), [](Unit& unit) { unit.isHidden = false; });
}
void Tube::RevealBottom() {
    std::for_each(units.begin(), units.begin() + BottomRun(), [](Unit& unit) { unit.isHidden = false; });
}

}  // namespace watersort
