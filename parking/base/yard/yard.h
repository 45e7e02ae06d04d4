#pragma once
#include "parking/parking.h"

#include <array>
#include <vector>

namespace parking {

/// Counted from the upper left one, which is (0, 0).
struct Cell {
    int x = 0, y = 0;
    bool operator==(const Cell&) const = default;
};

/// Two cells wide. It looks to the right or up, unless it is turned.
struct ParkedCar {
    Cell at;  ///< its upper left cell
    int length = 3;
    bool liesAcross = false;
    bool isTurned = false;

    int Wide() const { return liesAcross ? length : 2; }
    int High() const { return liesAcross ? 2 : length; }
};

/// Sends a car off along its length: to the right or down with 1, back with -1.
struct Swipe {
    int car = -1, way = 1;
    bool operator==(const Swipe&) const = default;
};

/// Who stands on which cell. A car that is out keeps its number.
class Yard {
public:
    /// What else a cell may say but the number of a car.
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
    /// Whether all these cells lie in the yard and nothing stands there.
    bool IsFree(Cell at, int wide, int high) const;

    /// Of both of its lanes the cell that lies so far ahead, and what stands there.
    std::array<Cell, 2> CellsBefore(int car, int way, int cellsAhead = 1) const;
    std::array<int, 2> Before(int car, int way, int cellsAhead = 1) const;
    /// Where it would look when it drives forwards.
    int Forwards(int car) const;

    struct View {
        int room = 0;    ///< free cells ahead
        int end = Free;  ///< who or what lies behind them; Outside when the way out is clear
    };
    View LookAhead(int car, int way) const;
    bool CanLeave(int car, int way) const { return LookAhead(car, way).end == Outside; }
    /// The whole drive at once. True when the car is out.
    bool Drive(Swipe swipe);
    void TakeOut(int car);

    // ---- a car between two cells covers one more than it is long

    void Reach(int car, int way);
    void LetGo(int car, int way);

private:
    int& CellAt(Cell cell) { return cells[size_t(cell.y * width + cell.x)]; }
    void Fill(Cell at, int wide, int high, int with);
    void Fill(const ParkedCar& car, int with) { Fill(car.at, car.Wide(), car.High(), with); }

    int width, height;
    std::vector<int> cells;
    std::vector<ParkedCar> cars;
};

}  // namespace parking
