#pragma once
#include "parking/base/yard/yard.h"
#include "tools/levels/dice.h"
#include "tools/levels/parking/plan.h"

#include <optional>
#include <vector>

namespace levels::courtyard {

/// Whether it could leave if it stood alone between the walls.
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

    /// Where something stands already there is no wall.
    void AddWalls(const std::vector<Cell>& cells, std::vector<Cell>& kind);
    /// False when it doesn't fit.
    bool AddThing(int size, Cell at);
    /// From edge to edge. False when something is in the way.
    bool AddWalk(bool goesAcross, int at);
    /// Closes parts of the edge: a car must leave by the other end of its lane.
    void CloseEdge(int how, Dice& dice);
    /// Puts cars side by side, row by row, where the walls leave them a way out; with a pattern each one with its
    /// partner. `lengths`: how often cars of 3, 4 and 5 cells are tried. `where` is free where they may stand.
    void Park(const std::array<int, 3>& lengths, double gaps, Pattern pattern, const Yard& where, Dice& dice);
    /// Puts things of one cell between the cars, where they close no way out.
    void AddPots(int count, Dice& dice);

    /// Where another car stands in the pattern; on its own place when it has no partner.
    ParkedCar PartnerOf(const ParkedCar& car, Pattern pattern) const;
    /// The walls alone.
    const Yard& Walls() const { return walls; }
    /// With the cars.
    Yard Cells() const;
    /// Share of the cells without walls on which cars stand.
    double Fullness() const;

    std::vector<Car> cars;
    std::vector<Thing> things;
    std::vector<Walk> walks;
    std::vector<Cell> edge, stones;

private:
    bool ParkCar(const ParkedCar& car, Pattern pattern, const Yard& where);

    Yard walls;
    Yard taken;  ///< by walls, cars or walks
};

/// One try. None when something has no place.
std::optional<Layout> LayOut(const Wish& wish, Dice& dice);

}  // namespace levels::courtyard
