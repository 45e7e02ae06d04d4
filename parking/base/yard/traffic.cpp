/*
 * Moves cars in two phases that share the Drive records. In the yard, StepInYard claims the next
 * cells before a car rolls into them and frees the last ones once it is through, so the grid
 * decides who can pass. At the edge, JoinRoad plans a route and waits for a gap; then StepOnRoad
 * moves the car by distance, spaced by how much road each car has left. Tell queues what happens
 * until TakeEvents fetches it. Many tests compare states with < and >, so the order of the State
 * values matters.
 */
#include "parking/base/yard/traffic.h"

#include <algorithm>
#include <cmath>

namespace parking {

namespace {

constexpr float honkSeconds = .5f, lookSeconds = .1f;
constexpr int mostHonks = 12;    ///< then the car gives up, since several cars may wait for each other in a ring
constexpr float patience = .5f;  ///< seconds until a car on the road lets this one in
constexpr float brakingWay = 2.5f;
constexpr float bodyInset = .12f;            ///< distance between a car's body and the edge of its cells
constexpr float walkerSize = .4f;            ///< from the walker's middle
constexpr float gateNotice = 11;             ///< distance to the gate at which the barrier begins to open
constexpr float homePace = 2.2f, hurry = 2;  ///< speed factor of the last cars, and its growth a second

// With x before y, the angle starts at the y axis: (0, 1) gives 0 and (1, 0) gives 90.
float HeadingOf(Vec2 direction) { return glm::degrees(std::atan2(direction.x, direction.y)); }
/// Interpolates between two angles, the shorter way round.
float Turned(float from, float to, float share) { return from + std::remainder(to - from, 360.f) * share; }
Vec2 FromAbove(Vec3 point) { return {point.x, point.z}; }

}  // namespace

// `ground` reads the member `yard`, not the parameter that was moved from, which works because
// `yard` is declared first in the class.
Traffic::Traffic(Yard newYard, std::vector<Walker> newWalkers, float speed)
    : yard(std::move(newYard)), ground{yard.Width(), yard.Height()}, walkers(std::move(newWalkers)), speed(speed) {
    // The length is kept here because the one in the yard grows and shrinks while the car moves.
    for (int car = 0; car < yard.CarCount(); ++car) drives.push_back({.length = yard.Car(car).length});
}

bool Traffic::Send(Swipe swipe) {
    Drive& drive = drives[size_t(swipe.car)];
    if (drive.state > State::AtRoad) return false;
    Tell(Happening::SetOff, swipe.car);
    // The car keeps waiting. Otherwise the one that has stopped for it would come too close and stand there forever.
    if (drive.state == State::AtRoad && drive.way == swipe.way) return true;
    // Between cells the car holds one row of cells too many, and turning back only swaps which end
    // is the new one: 0.3 of the way in becomes 0.7 of the way in from the other side.
    if (drive.reached > 0 && drive.way != swipe.way) drive.reached = 1 - drive.reached;
    if (drive.way != swipe.way) drive.waited = 0;
    drive.way = swipe.way;
    drive.state = State::Driving;
    return true;
}

/// Speeds the cars up once the yard is empty, since the player can only watch them.
void Traffic::StepRoad(float seconds) {
    if (hasCrashed) return;
    // From 1 to 2.2 at 2 a second takes 0.6 seconds.
    if (IsYardEmpty()) pace = std::min(pace + hurry * seconds, homePace);
    for (int car = 0; car < yard.CarCount(); ++car)
        if (StateOf(car) == State::OnRoad || StateOf(car) == State::Out) StepOnRoad(car, seconds);
}

void Traffic::Step(float seconds) {
    StepRoad(seconds);
    for (int car = 0; car < yard.CarCount(); ++car)
        if (StateOf(car) != State::Parked && StateOf(car) < State::OnRoad) StepInYard(car, seconds);
    for (Walker& walker : walkers) {
        walker.isHalted = IsBlocked(walker);
        walker.Step(seconds);
    }
}

void Traffic::Tell(Happening what, int car, int other) {
    const bool isBump = what == Happening::Bumped;
    if (isBump || what == Happening::Honked) drives[size_t(car)].isPerfect = false;
    if (isBump && other >= 0) drives[size_t(other)].isPerfect = false;
    events.push_back({what, car, other});
}

// ---- from cell to cell

void Traffic::StepInYard(int car, float seconds) {
    Drive& drive = drives[size_t(car)];
    if (drive.state != State::Driving) {
        drive.wait -= seconds;
        if (drive.wait > 0) return;
        drive.state = State::Driving;
    }
    float reach = speed * seconds;
    // With a reach of 1.5, a car level with its cells crosses one row, frees its last cells and
    // goes halfway into the next, all in one step.
    while (reach > 0 && drive.state == State::Driving) {
        if (MeetsWalker(car)) return;
        if (drive.reached == 0 && !EnterNextCell(car)) return;
        const float part = std::min(reach, 1 - drive.reached);
        drive.reached += part;
        reach -= part;
        // Rounding may leave the sum just below 1, so nearly there counts as there.
        if (drive.reached < .9999f) continue;
        yard.FreeLastCells(car, drive.way);
        drive.reached = 0;
    }
}

bool Traffic::EnterNextCell(int car) {
    Drive& drive = drives[size_t(car)];
    const std::array<int, 2> before = yard.Before(car, drive.way);
    if (before[0] == Yard::Outside) {
        JoinRoad(car);
        return false;
    }
    for (const int found : before) {
        if (found == Yard::Free) continue;
        // The rear of a car on the road still covers cells and frees them as it drives, so this
        // one stays Driving and tries again in the next step.
        if (found >= 0 && drives[size_t(found)].IsOnRoad()) return false;
        // 1 means the same direction, 0 a crossing one, and -1 head-on or a wall.
        const float angle = found < 0 ? -1 : dot(DirectionOf(found, WayOf(found)), DirectionOf(car, drive.way));
        const bool meetsIt = angle < 0;
        const State state = found < 0 ? State::Parked : StateOf(found);
        // When two cars meet head-on, the first to look finds the other driving and honks. The
        // other then finds a honking car and stops, and the first bumps into it once its own wait
        // is over.
        const bool goesOn = state == State::Driving || (!meetsIt && state != State::Parked);
        if (goesOn && angle > 0) return false;  // follows the car ahead
        if (goesOn && drive.honks < mostHonks) {
            drive.state = State::Honking;
            drive.wait = honkSeconds;
            ++drive.honks;
            Tell(Happening::Honked, car, found);
        } else {
            Stop(car, found);
        }
        return false;
    }
    // The way is free, so the next obstacle gets its full count of honks.
    drive.honks = 0;
    yard.OccupyNextCells(car, drive.way);
    return true;
}

void Traffic::Stop(int car, int other) {
    drives[size_t(car)].state = State::Parked;
    drives[size_t(car)].honks = 0;
    Tell(Happening::Bumped, car, other);
}

// ---- along the road

void Traffic::JoinRoad(int car) {
    Drive& drive = drives[size_t(car)];
    drive.route = ground.WayOut(PlaceInYard(car), DirectionOf(car, drive.way));
    if (!HasGap(drive)) {
        // exchange returns the old value, so a car honks for a gap only once, however often it
        // looks.
        if (!std::exchange(drive.hasHonked, true)) Tell(Happening::Honked, car);
        drive.state = State::AtRoad;
        drive.wait = lookSeconds;
        // The car looks again every tenth of a second, so after about five looks a car on the road
        // is picked, and that choice is kept for as long as this one waits.
        drive.waited += lookSeconds;
        if (drive.waited < patience)
            drive.letInBy = -1;
        else if (drive.letInBy < 0)
            drive.letInBy = WhoLetsIn(drive);
        return;
    }
    drive.state = State::OnRoad;
    Tell(Happening::JoinedRoad, car);
}

bool Traffic::HasGap(const Drive& drive) const {
    // Cars are compared by the road they have left, which works although their routes start at
    // different places. The car that asks isn't on the road yet, so it doesn't block itself.
    return std::ranges::none_of(drives, [&](const Drive& other) {
        return other.IsOnRoad() && std::abs(other.Left() - drive.Left()) < drive.Distance(other);
    });
}

int Traffic::WhoLetsIn(const Drive& drive) const {
    int first = -1;
    for (int car = 0; car < int(drives.size()); ++car) {
        const Drive& other = drives[size_t(car)];
        // Two cars of length 3 keep 3.6 cells apart, so with the braking way only a car at least
        // 6.1 cells further back is asked.
        if (!other.IsOnRoad() || other.Left() < drive.Left() + drive.Distance(other) + brakingWay) continue;
        if (first < 0 || other.Left() < drives[size_t(first)].Left()) first = car;
    }
    return first;
}

/// Returns how far a car moves: never too close to the cars ahead, and ever more slowly towards a car that it lets in.
float Traffic::WayOnRoad(int car, float seconds) const {
    constexpr float spare = .01f;  // otherwise rounding could close the gap forever
    const Drive& drive = drives[size_t(car)];
    float way = speed * pace * seconds;
    for (const Drive& other : drives) {
        // If two cars of length 3 have 20 and 15 cells left, the rear one has room for 20 - 15 -
        // 3.6 = 1.4 cells.
        const float room = std::max(drive.Left() - other.Left() - drive.Distance(other), 0.f);
        if (other.IsOnRoad() && other.Left() < drive.Left()) way = std::min(way, room);
        // The speed falls with the room: at 2.51 cells it is still full, at 1.26 it is half, and
        // at 0.01 it is zero.
        if (other.state == State::AtRoad && other.letInBy == car)
            way = std::min(way, way * std::max(room - spare, 0.f) / brakingWay);
    }
    return way;
}

void Traffic::StepOnRoad(int car, float seconds) {
    Drive& drive = drives[size_t(car)];
    const bool isNew = drive.distance == 0;
    const float before = drive.Left();
    drive.distance += WayOnRoad(car, seconds);
    // Gives back one row of cells for each whole cell driven, so cars behind can follow before
    // this one is entirely out. When the last row is freed, IsIn turns false and ends the loop.
    while (yard.IsIn(car) && drive.freed + 1 <= drive.distance) {
        yard.FreeLastCells(car, drive.way);
        ++drive.freed;
    }
    // Compares the road left before and after the move, so a place is noticed even if a long step
    // jumps over it, and not again in later steps.
    const auto passes = [&](float place) {
        const float left = ground.End() - place;
        return before > left && drive.Left() <= left;
    };
    const float notice = ground.Gate() - gateNotice;
    // A route that starts beyond the notice point never crosses it, so the barrier is told as the
    // car starts instead.
    const bool joinsBehindIt = isNew && before <= ground.End() - notice;
    if (passes(notice) || joinsBehindIt) Tell(Happening::NearsGate, car);
    if (passes(ground.Gate())) Tell(Happening::PassedGate, car);
    if (passes(ground.ExitLine())) {
        drive.state = State::Out;
        Tell(Happening::PassedExitLine, car);
    }
    if (drive.Left() > 0) return;
    drive.state = State::Gone;
    Tell(Happening::Vanished, car);
}

// ---- walkers

bool Traffic::MeetsWalker(int car) {
    Drive& drive = drives[size_t(car)];
    const Vec2 way = DirectionOf(car, drive.way), place = PlaceInYard(car);
    const float nose = float(drive.length) / 2 - bodyInset;
    for (size_t i = 0; i < walkers.size(); ++i) {
        Walker& walker = walkers[i];
        const Vec2 offset = walker.place - place;
        const float ahead = dot(offset, way), aside = std::abs(offset.x * way.y - offset.y * way.x);
        // For length 3 the nose is 1.38 cells from the middle, so a walker is hit from 0.38 to
        // 1.78 cells ahead and up to 1.08 to the side.
        if (ahead < nose - 1 || ahead > nose + walkerSize || aside > 1 - bodyInset + walkerSize / 2) continue;
        walker.isAngry = true;
        walker.direction = -normalize(offset);
        drive.state = State::Thrown;
        hasCrashed = true;
        yard.TakeOut(car);
        Tell(Happening::HitWalker, car, int(i));
        return true;
    }
    return false;
}

bool Traffic::IsBlocked(const Walker& walker) const {
    const Vec2 eye = walker.place + walker.direction * Walker::look;
    // Ground y grows upwards while the rows of the yard count down, hence the subtraction.
    const Vec2 inYard{eye.x - Ground::road, Ground::road + float(ground.height) - eye.y};
    // floor turns -0.5 into -1, which is outside, where a plain cast would give cell 0. Only car
    // numbers are 0 or more, so walls don't halt a walker.
    return yard.At({int(std::floor(inYard.x)), int(std::floor(inYard.y))}) >= 0;
}

// ---- places

Vec2 Traffic::Pose::Forwards() const {
    const float radians = glm::radians(heading);
    return {std::sin(radians), std::cos(radians)};
}

Vec2 Traffic::DirectionOf(int car, int way) const {
    return yard.Car(car).liesAcross ? Vec2(float(way), 0) : Vec2(0, float(-way));
}

Vec2 Traffic::PlaceInYard(int car) const {
    const ParkedCar& cells = yard.Car(car);
    const Drive& drive = drives[size_t(car)];
    // Going left or up, the corner has already moved back a cell. A car of length 3 at x = 5 that
    // is 0.25 into the next cell has its corner at 4, so its middle is 4 + 1.5 + 0.75 = 6.25, down
    // from 6.5.
    const float shift = drive.reached == 0 ? 0 : drive.way > 0 ? drive.reached : 1 - drive.reached;
    const float along = float(drive.length) / 2 + shift;
    const Vec2 corner{float(cells.at.x), float(cells.at.y)};
    return ground.Of(corner + (cells.liesAcross ? Vec2(along, 1) : Vec2(1, along)));
}

Traffic::Pose Traffic::PoseOf(int car) const {
    const Drive& drive = drives[size_t(car)];
    const int forwards = yard.Forwards(car);
    const float parkedHeading = HeadingOf(DirectionOf(car, forwards));
    if (drive.state < State::OnRoad) return {PlaceInYard(car), 0, parkedHeading};
    if (drive.state == State::Thrown) return {{}, 0, parkedHeading};

    // Both the front and the rear follow the path.
    const float half = float(drive.length) / 2 - bodyInset;
    const Vec2 start = FromAbove(drive.route.At(0)), out = DirectionOf(car, drive.way);
    // At first the rear is still behind the start of the route, so the straight way out is
    // extended backwards.
    const auto at = [&](float distance) {
        return distance < 0 ? start + out * distance : FromAbove(drive.route.At(distance));
    };
    const Vec2 nose = at(drive.distance + half), rear = at(drive.distance - half);
    const Pose driving{(nose + rear) * .5f, 0, HeadingOf(nose - rear)};
    if (drive.way == forwards) return driving;

    // A car that leaves the yard backwards turns round with a hop in the bend.
    const float share = (drive.distance - half) / (2 * Ground::lane + half);
    if (share >= 1) return driving;
    // Eases in and out, while the hop is highest halfway: for length 3 at 0.5 + 1.38 / 3 = 0.96
    // cells.
    const float part = std::clamp(share, 0.f, 1.f), eased = part * part * (3 - 2 * part);
    return {mix(at(drive.distance), driving.place, eased), 4 * part * (1 - part) * (.5f + half / 3),
            Turned(parkedHeading, driving.heading, eased)};
}

// ---- all cars

int Traffic::CarsLeft() const {
    return int(std::ranges::count_if(drives, [](const Drive& drive) { return drive.state < State::Out; }));
}

bool Traffic::IsYardEmpty() const {
    return std::ranges::all_of(drives, [](const Drive& drive) { return drive.state >= State::OnRoad; });
}

bool Traffic::IsMoving() const {
    return std::ranges::any_of(
        drives, [](const Drive& drive) { return drive.state > State::Parked && drive.state < State::Out; });
}

Yard Traffic::YardWithParkedCars() const {
    // Works on a copy, in which the cells of moving cars, even the extra row they may hold, become
    // free.
    Yard parked = yard;
    for (int car = 0; car < yard.CarCount(); ++car)
        if (StateOf(car) != State::Parked && parked.IsIn(car)) parked.TakeOut(car);
    return parked;
}

}  // namespace parking
