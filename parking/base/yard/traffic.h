#pragma once
#include "engine/motion/path.h"
#include "parking/base/yard/ground.h"
#include "parking/base/yard/walker.h"
#include "parking/base/yard/yard.h"

#include <utility>
#include <vector>

namespace parking {

/// Simulates the cars and walkers of a yard on plain data: cars drive from cell to cell until something stops them,
/// wait for a gap in the traffic, and follow the road to the gate. The scene only displays the result.
///
///     Traffic traffic(yard, {}, speed);
///     traffic.Send({car, 1});
///     traffic.Step(1 / 60.f);
///     for (const Traffic::Event& event : traffic.TakeEvents()) ...
class Traffic {
public:
    enum class State {
        Parked,
        Driving,  ///< in the yard
        Honking,  ///< waits a moment for a moving car in its way, then drives on
        AtRoad,   ///< waits for a gap in the traffic on the road
        OnRoad,
        Out,     ///< has passed the exit line behind the gate
        Gone,    ///< has reached the end of the road and is hidden
        Thrown,  ///< has hit a walker and flies through the air
    };
    enum class Happening {
        SetOff,
        Bumped,  ///< `other` is the car that was hit, or Yard::Wall
        Honked,
        JoinedRoad,
        NearsGate,
        PassedGate,
        PassedExitLine,  ///< behind the gate
        Vanished,
        HitWalker,  ///< `other` is the number of the walker
    };
    struct Event {
        Happening what;
        int car, other = Yard::Free;
        bool operator==(const Event&) const = default;
    };
    /// Where a car is drawn, in ground coordinates, and which way it faces.
    struct Pose {
        Vec2 place{0};
        float height = 0, heading = 0;  ///< in cells; in degrees: 0 points away from the player, 90 to the right
        Vec2 Forwards() const;
    };

    /// `speed` is the speed of the cars in cells per second.
    Traffic(Yard newYard, std::vector<Walker> newWalkers, float speed);

    /// Sends a car off, or changes the direction of a moving one. Returns false if the car has already left the yard.
    bool Send(Swipe swipe);
    void Step(float seconds);
    /// Moves only the cars on the road. Called instead of Step while the yard is paused.
    void StepRoad(float seconds);
    std::vector<Event> TakeEvents() { return std::exchange(events, {}); }

    const Yard& Cells() const { return yard; }
    const Ground& Around() const { return ground; }
    const std::vector<Walker>& Walkers() const { return walkers; }
    State StateOf(int car) const { return drives[size_t(car)].state; }
    int WayOf(int car) const { return drives[size_t(car)].way; }
    /// Whether the car has hit nothing, hasn't honked and wasn't hit by another car.
    bool IsPerfect(int car) const { return drives[size_t(car)].isPerfect; }
    Pose PoseOf(int car) const;
    /// Returns the direction on the ground in which a car moves if `way` is 1 or -1, as in Swipe.
    Vec2 DirectionOf(int car, int way) const;
    /// Returns the number of cars that haven't passed the exit line.
    int CarsLeft() const;
    /// Whether all cars have left the yard. Some may still be on the road.
    bool IsYardEmpty() const;
    /// Whether any car before the exit line is driving, or will drive on by itself.
    bool IsMoving() const;
    /// Returns the yard with its parked cars only, for finding a hint.
    Yard YardWithParkedCars() const;

private:
    static constexpr float carGap = .6f;  ///< distance between two cars on the road, in cells

    struct Drive {
        State state = State::Parked;
        int way = 0, length = 0;
        float reached = 0;  ///< how far the car has entered the next cell, from 0 to 1
        float wait = 0;
        bool hasHonked = false, isPerfect = true;
        int honks = 0;     ///< how often the car has honked at the current obstacle
        float waited = 0;  ///< seconds for which the car has waited for a gap in the traffic
        int letInBy = -1;  ///< the car on the road that stops for this one; -1: none
        Path route;
        float distance = 0, freed = 0;
        bool IsOnRoad() const { return state == State::OnRoad || state == State::Out; }
        float Left() const { return route.Length() - distance; }
        /// Returns the distance that two cars keep on the road, from middle to middle.
        float Distance(const Drive& other) const { return float(length + other.length) / 2 + carGap; }
    };

    void StepInYard(int car, float seconds);
    /// Lets a car enter the next cell. Returns false if it can't, or if it leaves the yard.
    bool EnterNextCell(int car);
    void Stop(int car, int other);
    /// Moves a car onto the road, or lets it wait for a gap.
    void JoinRoad(int car);
    bool HasGap(const Drive& drive) const;
    /// Returns the nearest car on the road that can still stop to let this one in, or -1.
    int WhoLetsIn(const Drive& drive) const;
    float WayOnRoad(int car, float seconds) const;
    void StepOnRoad(int car, float seconds);
    bool MeetsWalker(int car);
    bool IsBlocked(const Walker& walker) const;
    Vec2 PlaceInYard(int car) const;
    void Tell(Happening what, int car, int other = Yard::Free);

    Yard yard;
    Ground ground;
    std::vector<Drive> drives;
    std::vector<Walker> walkers;
    std::vector<Event> events;
    float speed;
    float pace = 1;           ///< speed factor on the road
    bool hasCrashed = false;  ///< a car has hit a walker, and the traffic stands still
};

}  // namespace parking
