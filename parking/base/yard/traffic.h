#pragma once
#include "engine/motion/path.h"
#include "parking/base/yard/ground.h"
#include "parking/base/yard/walker.h"
#include "parking/base/yard/yard.h"

#include <utility>
#include <vector>

namespace parking {

/// What moves in and around a yard, as a rule on plain data: cars drive from cell to cell until something stops them,
/// wait for a gap in the traffic, and follow the road to the gate. The scene shows it.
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
        Honking,  ///< somebody drives there: a moment, then on
        AtRoad,   ///< waits for a gap
        OnRoad,
        Out,     ///< has passed the exit line
        Gone,    ///< at the end of the road
        Thrown,  ///< has run into a walker
    };
    enum class Happening {
        SetOff,
        Bumped,  ///< `other` is the car that stands there, or Yard::Wall
        Honked,
        JoinedRoad,
        NearsGate,
        PassedGate,
        LeftYard,  ///< over the exit line
        Vanished,
        HitWalker,  ///< `other` is his number
    };
    struct Event {
        Happening what;
        int car, other = Yard::Free;
        bool operator==(const Event&) const = default;
    };
    /// For the scene.
    struct Pose {
        Vec2 place{0};
        float height = 0, heading = 0;  ///< degrees; 0 looks away from the player, 90 to the right
        Vec2 Forwards() const;
    };

    /// The speed is in cells a second.
    Traffic(Yard newYard, std::vector<Walker> newWalkers, float speed);

    /// False when the car cannot be sent any more. One that drives already turns round.
    bool Send(Swipe swipe);
    void Step(float seconds);
    /// Only those on the road: the yard is paused.
    void StepRoad(float seconds);
    std::vector<Event> TakeEvents() { return std::exchange(events, {}); }

    const Yard& Cells() const { return yard; }
    const Ground& Around() const { return ground; }
    const std::vector<Walker>& Walkers() const { return walkers; }
    State StateOf(int car) const { return drives[size_t(car)].state; }
    int WayOf(int car) const { return drives[size_t(car)].way; }
    /// It has bumped into nothing, honked at nobody, and nobody has run into it.
    bool IsPerfect(int car) const { return drives[size_t(car)].isPerfect; }
    Pose PoseOf(int car) const;
    /// Over the ground, when it drives that way.
    Vec2 DirectionOf(int car, int way) const;
    /// Cars that have not passed the exit line.
    int CarsLeft() const;
    /// All are on the road, or further.
    bool IsYardEmpty() const;
    /// Somebody drives, or will go on by himself.
    bool IsMoving() const;
    /// As it is with those who drive left out: for a hint.
    Yard Standing() const;

private:
    static constexpr float carGap = .6f;  ///< between two on the road

    struct Drive {
        State state = State::Parked;
        int way = 0, length = 0;
        float reached = 0;  ///< share of the next cell
        float wait = 0;
        bool hasHonked = false, isPerfect = true;
        int honks = 0;     ///< at what crosses its way now
        float waited = 0;  ///< for a gap
        int letInBy = -1;  ///< who stops on the road for it
        Path route;
        float distance = 0, freed = 0;
        bool IsOnRoad() const { return state == State::OnRoad || state == State::Out; }
        float Left() const { return route.Length() - distance; }
        /// That two of them keep on the road, from middle to middle.
        float Distance(const Drive& other) const { return float(length + other.length) / 2 + carGap; }
    };

    void StepInYard(int car, float seconds);
    /// At the border of two cells: false when it goes no further.
    bool EnterNextCell(int car);
    void Stop(int car, int other);
    /// Or waits for a gap.
    void JoinRoad(int car);
    bool HasGap(const Drive& drive) const;
    /// The first one on the road that can still stop before it; -1: none.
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
    float pace = 1;           ///< on the road
    bool hasCrashed = false;  ///< into a walker: everybody stops for the shock
};

}  // namespace parking
