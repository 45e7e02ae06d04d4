#pragma once
#include "parking/parking.h"

#include <array>
#include <vector>

namespace parking {

/// A cell of the yard. The upper left one is (0, 0).
struct Cell {
    int x = 0, y = 0;
    bool operator==(const Cell&) const = default;
};

/// A parked car, two cells wide and `length` cells long. It faces right or up, or the opposite way if `isTurned`.
struct ParkedCar {
    Cell at;  ///< upper left cell of the car
    int length = 3;
    bool liesAcross = false;
    bool isTurned = false;

    int Wide() const { return liesAcross ? length : 2; }
    int High() const { return liesAcross ? 2 : length; }
};

/// Moves a car along its length: to the right or down if `way` is 1, and back if it is -1.
struct Swipe {
    int car = -1, way = 1;
    bool operator==(const Swipe&) const = default;
};

/// Stores which car or wall occupies each cell. Cars keep their numbers after they have left.
class Yard {
public:
    /// Values of cells that don't contain the number of a car.
    enum : int { Free = -1, Wall = -2, Outside = -3 };

    Yard(int width, int height) : width(width), height(height), cells(size_t(width * height), Free) {}

    void AddWall(Cell at, int wide = 1, int high = 1) { Fill(at, wide, high, Wall); }
    int AddCar(const ParkedCar& car);

    int Width() const { return width; }
    int Height() const { return height; }
    int CarCount() const { return int(cars.size()); }
    const ParkedCar& Car(int car) const { return cars[size_t(car)]; }
    bool IsIn(int car) const { return cars[size_t(car)].length > 0; }
    int At(Cell cell) const;
    /// Whether all cells of a rectangle lie in the yard and are free. `at` is its upper left cell.
    bool IsFree(Cell at, int wide, int high) const;

    /// Returns the two cells, side by side, at this distance ahead of a car that drives in the direction `way`. The
    /// function Before returns what occupies them.
    std::array<Cell, 2> CellsBefore(int car, int way, int cellsAhead = 1) const;
    std::array<int, 2> Before(int car, int way, int cellsAhead = 1) const;
    /// Returns the `way` of a Swipe that drives the car forwards.
    int Forwards(int car) const;

    struct View {
        int room = 0;    ///< number of free cells ahead of the car
        int end = Free;  ///< what follows the free cells: another car, Wall, or Outside if the car can leave
    };
    View LookAhead(int car, int way) const;
    bool CanLeave(int car, int way) const { return LookAhead(car, way).end == Outside; }
    /// Moves a car as far as it can go. Returns true if it has left the yard.
    bool Drive(Swipe swipe);
    void TakeOut(int car);

    // ---- while a car moves from cell to cell, it occupies one more than its length

    void OccupyNextCells(int car, int way);
    void FreeLastCells(int car, int way);

private:
    int& CellAt(Cell cell) { return cells[size_t(cell.y * width + cell.x)]; }
    void Fill(Cell at, int wide, int high, int with);
    void Fill(const ParkedCar& car, int with) { Fill(car.at, car.Wide(), car.High(), with); }

    int width, height;
    std::vector<int> cells;
    std::vector<ParkedCar> cars;
};

}  // namespace parking
