/*
 * Searches a few pours deep for the next move. LookAhead tries each useful pour on one shared
 * board, rates the result with OrderOf, recurses and takes the pour back, while PromisingPour
 * gives it a copy of the board and keeps only the move.
 */
#include "tests/watersort/promising_pour.h"

#include <algorithm>

namespace watersort {

namespace {

/// Rates a board: the more units of a colour lie together, the better.
int OrderOf(const std::vector<Tube>& tubes) {
    constexpr int filled = 40, empty = 6, pair = 4;
    int order = 0;
    for (const Tube& tube : tubes) {
        order += tube.IsEmpty() ? empty : tube.IsFilled() ? filled : 0;
        for (int i = 1; i < tube.Count(); ++i) order += pair * (tube.units[i].colour == tube.units[i - 1].colour);
    }
    return order;
}

// Moves the top units without changing their order, so the same call with the tubes swapped undoes
// it. The two tubes must be different ones.
void Shift(Tube& from, Tube& to, int amount) {
    to.units.insert(to.units.end(), from.units.end() - amount, from.units.end());
    from.units.resize(from.units.size() - size_t(amount));
}

struct Outlook {
    int order;
    std::optional<Move> move;
};
Outlook LookAhead(std::vector<Tube>& tubes, int pours) {
    Outlook best{OrderOf(tubes), std::nullopt};
    if (pours == 0) return best;
    // Starting from zero lets a pour be chosen even if it lowers the present order.
    best.order = 0;
    for (int from = 0; from < int(tubes.size()); ++from)
        for (int to = 0; to < int(tubes.size()); ++to) {
            if (from == to || !IsUseful(tubes[from], tubes[to], false)) continue;
            const int amount = ChoosePour(tubes[from], tubes[to], false).amount;
            Shift(tubes[from], tubes[to], amount);
            // The 1 taken off per further pour favours the quicker way: order 60 now beats 60 one
            // pour later, which counts as 59.
            const int order = std::max(OrderOf(tubes), LookAhead(tubes, pours - 1).order - 1);
            Shift(tubes[to], tubes[from], amount);
            if (order > best.order) best = {order, Move{from, to}};
        }
    return best;
}

}  // namespace

std::optional<Move> PromisingPour(std::vector<Tube> tubes) {
    constexpr int pours = 3;
    return LookAhead(tubes, pours).move;
}

}  // namespace watersort
