/*
 * Draws the compartments of an empty closet at random. LayOut cuts the planned height into rows,
 * DrawRow splits the width of each into columns, and Piles lists every stack of allowed kinds that
 * fills a column exactly, of which one is chosen. The finished rows are sorted from low to high
 * and judged by IsMixed. Failure at any step shows only as a closet without rows, so callers have
 * to look at them and draw again. The choices come from one Random, so the same state gives the
 * same layout.
 */
#include "tools/levels/sorting/layout.h"

#include <algorithm>
#include <numeric>

namespace levels::shed {

using engine::Random;

namespace {

using Row = std::vector<Closet::Column>;

/// Racks and drawers stand low, rails hang high.
int Order(GridType type) {
    switch (type) {
        case GridType::Bottoms: return 0;
        case GridType::Drawer: return 1;
        case GridType::Open: return 2;
        default: return 3;
    }
}

/// Adds every way to fill the rest of a column with these kinds, from the bottom up.
void Pile(const std::vector<const Kind*>& kinds, size_t first, int rest, Closet::Column& below,
          std::vector<Closet::Column>& piles) {
    // Only piles that fill the column exactly are kept; those that leave a rest too small for any
    // kind are dropped silently.
    if (rest == 0) return piles.push_back(below);
    // Starting at first keeps the kinds in their sorted order, so no pile turns up twice with its
    // kinds swapped. Pitches must be above 0, or a kind that may repeat would be piled up without
    // end.
    for (size_t i = first; i < kinds.size(); ++i) {
        if (kinds[i]->pitch > rest) continue;
        below.push_back(kinds[i]);
        // A hanging kind moves the start on by one and so comes once at most, while others may
        // repeat. For a rest of 8, a drawer and a rail of pitch 4 give drawer-drawer and
        // drawer-rail, but not rail-rail.
        Pile(kinds, i + Hangs(kinds[i]->type), rest - kinds[i]->pitch, below, piles);
        below.pop_back();
    }
}

// Kinds whose from is 0, such as the storage box, are never used, and treasure levels get nothing
// that hangs. The sorting must come before Pile, which stacks in the order of the list.
std::vector<Closet::Column> Piles(const LevelPlan& plan, int wide, int pitch) {
    std::vector<const Kind*> kinds;
    for (const Kind& kind : Kinds())
        if (kind.cells.x == wide && kind.from > 0 && kind.from <= plan.level &&
            !(plan.IsTreasure() && Hangs(kind.type)))
            kinds.push_back(&kind);
    std::ranges::stable_sort(kinds, {}, [](const Kind* kind) { return Order(kind->type); });
    std::vector<Closet::Column> piles;
    Closet::Column below;
    Pile(kinds, 0, pitch, below, piles);
    return piles;
}

/// How wide the columns of a row can be.
const std::vector<std::vector<int>>& Splits() {
    // The widths of each split add up to 12. {6, 6} is listed three times to be drawn in three of
    // seven cases.
    static const std::vector<std::vector<int>> splits = {{12}, {6, 6}, {6, 6}, {6, 6}, {4, 4, 4}, {8, 4}, {4, 8}};
    return splits;
}

// The list must not be empty.
template <class Each>
const Each& Choose(const std::vector<Each>& all, Random& random) {
    return all[size_t(random.Int(0, int(all.size()) - 1))];
}

/// Returns an empty row if the level has no compartments of this width and height yet.
Row DrawRow(const LevelPlan& plan, int pitch, Random& random) {
    Row row;
    for (const int wide : Choose(Splits(), random)) {
        const std::vector<Closet::Column> piles = Piles(plan, wide, pitch);
        if (piles.empty()) return {};
        row.push_back(Choose(piles, random));
    }
    return row;
}

// A pitch must use up the rest or leave at least 3, the lowest pitch, so that the rows always come
// out even. A rest of 8 allows 3, 4, 5 and 8, but not 6 or 7. The 4 is listed twice to come twice
// as often. Needs a rest of at least 3.
int DrawPitch(int rest, Random& random) {
    constexpr int least = 3;
    std::vector<int> pitches;
    for (const int pitch : {3, 4, 4, 5, 6, 7, 8})
        if (pitch == rest || pitch <= rest - least) pitches.push_back(pitch);
    return Choose(pitches, random);
}

/// Whether there are neither too many compartments of one kind nor too few to choose from.
bool IsMixed(const LevelPlan& plan, const Closet& closet) {
    int count = 0, drawers = 0, shelves = 0, racks = 0, rails = 0, hooks = 0;
    for (const auto& [uid, kind] : closet.Compartments()) {
        ++count;
        drawers += kind->type == GridType::Drawer;
        shelves += kind->type == GridType::Open;
        racks += kind->type == GridType::Bottoms;
        rails += kind->type == GridType::Tops;
        // Rails count by their width here, not by their number.
        hooks += kind->type == GridType::Tops ? kind->cells.x : 0;
    }
    // The limit grows with height and level: height 12 at level 50 allows 2 + 4 + 1 = 7
    // compartments. Rails may be 12 cells wide together, or 16 from level 61 on.
    if (count < 2 || count > 2 + plan.height / 3. + plan.level / 50. || hooks > 12 + 4 * (plan.level > 60))
        return false;
    // With 6 compartments, rails and racks together may be 2 at most, since 6 * .45 is 2.7.
    if (racks > 1 + (plan.level > 50) || rails + racks > count * .45) return false;
    return plan.IsTreasure() || (drawers > 0 && drawers >= shelves - 1);
}

}  // namespace

Closet LayOut(const LevelPlan& plan, Random& random) {
    Closet closet{.level = plan.level, .grade = plan.grade, .shape = plan.shape};
    std::vector<std::pair<float, Row>> rows;
    for (int rest = plan.height; rest > 0;) {
        const int pitch = DrawPitch(rest, random);
        Row row = DrawRow(plan, pitch, random);
        // The rows are still in the local list, so the closet returned here has none.
        if (row.empty()) return closet;
        // Decides how high the row goes, by the lowest compartment of each column. Drawers and
        // racks add nothing, so a row of them gets 0 to .6, a row of open shelves 1.2 to 1.8, and
        // a drawer beside a rail 1 to 1.6.
        float lift = random.Float(0, .6f);
        for (const Closet::Column& column : row) {
            const GridType type = column.front()->type;
            lift += (type == GridType::Open ? 1.2f : type == GridType::Tops ? 2 : 0) / float(row.size());
        }
        rows.emplace_back(lift, std::move(row));
        rest -= pitch;
    }
    std::ranges::stable_sort(rows, {}, [](const auto& row) { return row.first; });
    for (auto& [lift, row] : rows) closet.rows.push_back(std::move(row));
    if (!IsMixed(plan, closet)) closet.rows.clear();
    return closet;
}

}  // namespace levels::shed
