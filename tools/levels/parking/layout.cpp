/*
 * Lays out a yard by chance: LayOut closes the edge, adds walks, a large thing and inner walls,
 * parks cars in the room that is left and puts pots between them. Layout keeps two grids: walls
 * holds what blocks a driving car for good, while taken also holds walks and parked cars, where
 * nothing more may stand. What blocks for good must enter both. The steps share one dice, so
 * adding, dropping or moving a draw changes what follows it.
 */
#include "tools/levels/parking/layout.h"

#include <algorithm>
#include <cmath>

namespace levels::courtyard {

// walls is a copy, so the car is added without changing the caller's yard.
bool HasWayOut(Yard walls, const ParkedCar& car) {
    const int number = walls.AddCar(car);
    return walls.CanLeave(number, 1) || walls.CanLeave(number, -1);
}

void Layout::AddWalls(const std::vector<Cell>& cells, std::vector<Cell>& kind) {
    for (const Cell cell : cells) {
        // Lets two closed sides share a corner, and makes a wall that meets a walk lose cells
        // instead of failing.
        if (taken.At(cell) != Yard::Free) continue;
        kind.push_back(cell);
        taken.AddWall(cell);
        walls.AddWall(cell);
    }
}

bool Layout::AddThing(int size, Cell at) {
    if (!taken.IsFree(at, size, size)) return false;
    things.push_back({size, at});
    taken.AddWall(at, size, size);
    walls.AddWall(at, size, size);
    return true;
}

bool Layout::AddWalk(bool goesAcross, int at) {
    std::vector<Cell> cells;
    // Collects the cells before marking them, so a failure leaves the grid as it was. Closed edge
    // cells are skipped: with the left side closed, a walk across starts at x 1.
    for (int i = 0; i < (goesAcross ? walls.Width() : walls.Height()); ++i) {
        const Cell cell = goesAcross ? Cell{i, at} : Cell{at, i};
        if (std::ranges::find(edge, cell) != edge.end()) continue;
        if (taken.At(cell) != Yard::Free) return false;
        cells.push_back(cell);
    }
    // Only taken gets the walk: nothing may park on it, but cars may drive over it. A later walk
    // that would cross it fails.
    for (const Cell cell : cells) taken.AddWall(cell);
    walks.push_back({cells.front(), cells.back()});
    return true;
}

void Layout::CloseEdge(int how, Dice& dice) {
    const int width = walls.Width(), height = walls.Height();
    /// Closes a part of one side. The far side is the left or the upper one.
    const auto close = [&](bool isUpright, bool isFar, int from, int to) {
        std::vector<Cell> cells;
        for (int at = from; at < to; ++at)
            cells.push_back(isUpright ? Cell{isFar ? 0 : width - 1, at} : Cell{at, isFar ? 0 : height - 1});
        AddWalls(cells, edge);
    };
    // 1 closes the whole left or right side, and 2 the whole upper or lower side as well.
    if (how <= 2) {
        const bool isLeft = dice.Below(2) == 0;
        const bool isUpper = how == 2 && dice.Below(2) == 0;
        close(true, isLeft, 0, height);
        if (how == 2) close(false, isUpper, 0, width);
        return;
    }
    enum { Near, Far, None };
    // Repeated entries set the odds: a stretch stays open in one of three cases if how is 3, and
    // in one of five above that.
    const std::vector<int> ends =
        how == 3 ? std::vector<int>{Near, Far, None} : std::vector<int>{Near, Far, Near, Far, None};
    for (const bool isUpright : {true, false}) {
        const int length = isUpright ? height : width;
        // Leaves out the corners and closes a stretch at one end at most, so its lanes keep
        // another way. On a side of 12 cells, a run of 5 from 9 is cut to cells 9 and 10.
        for (int at = 1; at < length - 1;) {
            const int run = dice.Between(2, 5), end = dice.Choose(ends);
            if (end != None) close(isUpright, end == Far, at, std::min(length - 1, at + run));
            at += run;
        }
    }
}

void Layout::Park(const std::array<int, 3>& lengths, double gaps, Pattern pattern, const Yard& where, Dice& dice) {
    struct Shape {
        int length;
        bool liesAcross;
        double turn;  ///< the highest is tried first
    };
    for (int y = 0; y < walls.Height(); ++y)
        for (int x = 0; x < walls.Width(); ++x) {
            const Cell at{x, y};
            if (taken.At(at) != Yard::Free || where.At(at) != Yard::Free || dice.Share() < gaps) continue;
            std::vector<Shape> shapes;
            // Sorting by a random share to the power of 1 / weight makes the chance to come first
            // proportional to the weight. With weights 1, 0 and 3, length 4 is left out and length
            // 5 comes first in 3 of 4 cases.
            for (int i = 0; i < 3; ++i)
                for (const bool liesAcross : {false, true})
                    if (lengths[size_t(i)] > 0)
                        shapes.push_back({i + 3, liesAcross, std::pow(dice.Share(), 1. / lengths[size_t(i)])});
            std::ranges::stable_sort(shapes, std::greater(), &Shape::turn);
            for (const Shape& shape : shapes)
                if (ParkCar({at, shape.length, shape.liesAcross}, pattern, where)) break;
        }
}

bool Layout::ParkCar(const ParkedCar& car, Pattern pattern, const Yard& where) {
    const auto hasRoom = [&](const ParkedCar& each) {
        return taken.IsFree(each.at, each.Wide(), each.High()) && where.IsFree(each.at, each.Wide(), each.High());
    };
    // For the way out only walls count, not other cars. That of the partner is tested at the end
    // of LayOut.
    if (!hasRoom(car) || !HasWayOut(walls, car)) return false;
    // The car is entered before its partner is tested, so the two can't overlap. Mirrored in a
    // yard 10 wide, a car 3 wide at x 3 has its partner at x 4 and is taken out again; a car 2
    // wide at x 4 is its own partner and is parked once.
    const int number = taken.AddCar(car);
    if (const ParkedCar partner = PartnerOf(car, pattern); partner.at != car.at) {
        if (!hasRoom(partner)) {
            taken.TakeOut(number);
            return false;
        }
        taken.AddCar(partner);
        cars.push_back({partner});
    }
    cars.push_back({car});
    return true;
}

void Layout::AddPots(int count, Dice& dice) {
    std::vector<Cell> free;
    for (int y = 0; y < walls.Height(); ++y)
        for (int x = 0; x < walls.Width(); ++x)
            if (taken.At({x, y}) == Yard::Free) free.push_back({x, y});
    dice.Shuffle(free);
    // Fewer than count pots are placed if the cells run out. walls already contains the earlier
    // pots, so a new one is tested together with them.
    for (const Cell cell : free) {
        if (count == 0) return;
        Yard with = walls;
        with.AddWall(cell);
        if (!std::ranges::all_of(cars, [&](const Car& car) { return HasWayOut(with, car.place); })) continue;
        AddThing(1, cell);
        --count;
    }
}

ParkedCar Layout::PartnerOf(const ParkedCar& car, Pattern pattern) const {
    ParkedCar partner = car;
    // Turn swaps top and bottom as well, which makes a half turn. In a yard of 10 by 12, the
    // partner of a car 2 wide and 4 high at (1, 2) is at (7, 2), or at (7, 6) with Turn.
    if (pattern != Pattern::None) partner.at.x = walls.Width() - car.at.x - car.Wide();
    if (pattern == Pattern::Turn) partner.at.y = walls.Height() - car.at.y - car.High();
    return partner;
}

Yard Layout::Cells() const {
    Yard yard = walls;
    for (const Car& car : cars) yard.AddCar(car.place);
    return yard;
}

double Layout::Fullness() const {
    int withCars = 0, free = 0;
    // A car is two cells wide. Cells of walks count as free below: six cars of length 4 on 90
    // cells without walls give 48 / 90, about .53.
    for (const Car& car : cars) withCars += 2 * car.place.length;
    for (int y = 0; y < walls.Height(); ++y)
        for (int x = 0; x < walls.Width(); ++x) free += walls.At({x, y}) == Yard::Free;
    return double(withCars) / free;
}

std::optional<Layout> LayOut(const LevelPlan& plan, Dice& dice) {
    const int width = plan.width, height = plan.height;
    const bool hasPattern = plan.pattern != Pattern::None;
    Layout layout(width, height);
    if (plan.closed > 0 && !hasPattern) layout.CloseEdge(plan.closed, dice);
    for (int i = 0; i < plan.walkers; ++i) {
        const bool goesAcross = dice.Share() < .5;
        // Keeps at least three lanes on either side, so a height of 12 allows rows 3 to 8, and the
        // side needs at least 7 cells. Two walks succeed only if they are parallel and in
        // different lanes.
        if (!layout.AddWalk(goesAcross, dice.Between(3, (goesAcross ? height : width) - 4))) return std::nullopt;
    }
    if (plan.thing > 0) {
        Cell at{(width - plan.thing) / 2, (height - plan.thing) / 2};
        if (!hasPattern) {
            at.x += dice.Between(-2, 2);
            at.y += dice.Between(-2, 2);
        }
        if (!layout.AddThing(plan.thing, at)) return std::nullopt;
    }
    for (int i = 0; i < plan.walls; ++i) {
        const int x = dice.Between(1, width - 2), y = dice.Between(1, height - 2), run = dice.Between(2, 4);
        const bool liesAcross = dice.Share() < .5;
        std::vector<Cell> cells;
        for (int j = 0; j < run; ++j) cells.push_back(liesAcross ? Cell{x + j, y} : Cell{x, y + j});
        layout.AddWalls(cells, layout.stones);
    }
    layout.Park(plan.lengths, plan.makeRoom > 0 ? .1 : .02, plan.pattern, Yard(width, height), dice);
    layout.AddPots(plan.pots, dice);
    const auto hasWayOut = [&](const Layout::Car& car) { return HasWayOut(layout.Walls(), car.place); };
    // Only a partner can fail here: ParkCar has tested the car itself, and AddPots adds nothing
    // that shuts a car in.
    if (!std::ranges::all_of(layout.cars, hasWayOut)) return std::nullopt;
    return layout;
}

}  // namespace levels::courtyard
