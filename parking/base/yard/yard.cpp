/*
 * Keeps the grid and the list of cars in step: whatever changes a car's position or length also
 * rewrites its cells. A car's number is both its index in the list and the value in its cells.
 * Drive moves a car by occupying the next cells and freeing the last, the same two steps with
 * which a caller can move it gradually.
 */
#include "parking/base/yard/yard.h"

namespace parking {

int Yard::AddCar(const ParkedCar& car) {
    cars.push_back(car);
    Fill(car, CarCount() - 1);
    return CarCount() - 1;
}

void Yard::Fill(Cell at, int wide, int high, int with) {
    for (int y = at.y; y < at.y + high; ++y)
        for (int x = at.x; x < at.x + wide; ++x) CellAt({x, y}) = with;
}

int Yard::At(Cell cell) const {
    const bool isInside = cell.x >= 0 && cell.y >= 0 && cell.x < width && cell.y < height;
    return isInside ? cells[size_t(cell.y * width + cell.x)] : Outside;
}

bool Yard::IsFree(Cell at, int wide, int high) const {
    for (int y = at.y; y < at.y + high; ++y)
        for (int x = at.x; x < at.x + wide; ++x)
            if (At({x, y}) != Free) return false;
    return true;
}

std::array<Cell, 2> Yard::CellsBefore(int car, int way, int cellsAhead) const {
    const ParkedCar& each = Car(car);
    // For a car of length 3 at x = 4, one cell ahead is 4 + 3 = 7 to the right and 4 - 1 = 3 to
    // the left.
    const int shift = way > 0 ? each.length - 1 + cellsAhead : -cellsAhead;
    if (each.liesAcross) return {Cell{each.at.x + shift, each.at.y}, {each.at.x + shift, each.at.y + 1}};
    return {Cell{each.at.x, each.at.y + shift}, {each.at.x + 1, each.at.y + shift}};
}

std::array<int, 2> Yard::Before(int car, int way, int cellsAhead) const {
    const std::array<Cell, 2> ahead = CellsBefore(car, way, cellsAhead);
    return {At(ahead[0]), At(ahead[1])};
}

int Yard::Forwards(int car) const { return Car(car).liesAcross != Car(car).isTurned ? 1 : -1; }

// Ends at the edge at the latest, since Outside isn't Free.
Yard::View Yard::LookAhead(int car, int way) const {
    for (int room = 0;; ++room)
        for (const int found : Before(car, way, room + 1))
            if (found != Free) return {room, found};
}

bool Yard::Drive(Swipe swipe) {
    const View view = LookAhead(swipe.car, swipe.way);
    if (view.end == Outside) {
        TakeOut(swipe.car);
        return true;
    }
    for (int i = 0; i < view.room; ++i) {
        OccupyNextCells(swipe.car, swipe.way);
        FreeLastCells(swipe.car, swipe.way);
    }
    return false;
}

void Yard::TakeOut(int car) {
    // This must come first: with length 0 the car would cover no cells to clear.
    Fill(Car(car), Free);
    cars[size_t(car)].length = 0;
}

void Yard::OccupyNextCells(int car, int way) {
    ParkedCar& each = cars[size_t(car)];
    if (way < 0) --(each.liesAcross ? each.at.x : each.at.y);
    ++each.length;
    Fill(each, car);
}

void Yard::FreeLastCells(int car, int way) {
    ParkedCar& each = cars[size_t(car)];
    Fill(each, Free);
    // Going right or down, the upper left cell follows; otherwise it stays and the far end is cut
    // off.
    if (way > 0) ++(each.liesAcross ? each.at.x : each.at.y);
    --each.length;
    Fill(each, car);
}

}  // namespace parking
