#pragma once
#include "parking/base/yard/yard.h"
#include "tools/levels/dice.h"
#include "tools/levels/parking/plan.h"

#include <optional>
#include <vector>

namespace levels::courtyard {

/// Whether the car could leave if it were the only one between these walls.
bool HasWayOut(Yard walls, const ParkedCar& car);

/// A yard that is being laid out.
class Layout {
public:
    struct Car {
        ParkedCar place;
        int colour = -1;  ///< not painted yet
    };
    struct Thing {
        int size = 1;
        Cell at;
    };
    struct Walk {
        Cell from, to;
    };

    Layout(int width, int height) : walls(width, height), taken(width, height) {}

    /// Turns those of the cells that are still free into walls, and adds them to `kind`: `edge` or `stones`.
    void AddWalls(const std::vector<Cell>& cells, std::vector<Cell>& kind);
    /// Returns false if the thing doesn't fit.
    bool AddThing(int size, Cell at);
    /// Adds a walk from edge to edge. Returns false if something is in the way.
    bool AddWalk(bool goesAcross, int at);
    /// Closes parts of the edge (see LevelPlan::closed), so that cars must leave by the other end of their lane.
    void CloseEdge(int how, Dice& dice);
    /// Parks cars side by side, row by row, wherever the walls leave them a way out, and with a pattern each together
    /// with its partner. `lengths` are the weights of cars with 3, 4 and 5 cells, `gaps` is the share of cells that are
    /// skipped, and cars may only stand where `where` is free.
    void Park(const std::array<int, 3>& lengths, double gaps, Pattern pattern, const Yard& where, Dice& dice);
    /// Adds things of one cell between the cars, where they block no way out.
    void AddPots(int count, Dice& dice);

    /// Returns the partner of a car in the pattern, or the car itself if it has none.
    ParkedCar PartnerOf(const ParkedCar& car, Pattern pattern) const;
    /// The yard without its cars.
    const Yard& Walls() const { return walls; }
    /// The yard with its cars.
    Yard Cells() const;
    /// Share of the cells without walls that is covered by cars.
    double Fullness() const;

    std::vector<Car> cars;
    std::vector<Thing> things;
    std::vector<Walk> walks;
    std::vector<Cell> edge, stones;

private:
    bool ParkCar(const ParkedCar& car, Pattern pattern, const Yard& where);

    Yard walls;
    Yard taken;  ///< cells with walls, cars or walks
};

/// Makes one attempt. Returns nullopt if something doesn't fit.
std::optional<Layout> LayOut(const LevelPlan& plan, Dice& dice);

}  // namespace levels::courtyard
