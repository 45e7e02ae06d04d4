/*
 * Tests the rules of the yard without any graphics. Yards are drawn as text, driven in fixed steps
 * of 1/60 second, and then compared with another drawing, with counted events or with the state of
 * single cars. Most tests end with a time limit, so cars that block each other forever fail a
 * check instead of hanging the run. The last two tests cover the naming of swipes and the choice
 * of a hint.
 */
#include "parking/base/yard/traffic.h"

#include "parking/base/yard/hint.h"
#include "parking/base/yard/solver.h"
#include "parking/level/play/swipe_control.h"

#include <gtest/gtest.h>

#include <algorithm>

#include <map>
#include <string>
#include <vector>

namespace parking {
namespace {

using Happening = Traffic::Happening;
using State = Traffic::State;

/// Builds a yard from a drawing: '#' is a wall, each letter a car that faces up or right.
Yard Draw(const std::vector<std::string>& rows) {
    // The first row sets the width, so the other rows must not be shorter.
    Yard yard(int(rows[0].size()), int(rows.size()));
    std::map<char, std::pair<Cell, Cell>> cars;
    for (int y = 0; y < yard.Height(); ++y)
        for (int x = 0; x < yard.Width(); ++x) {
            const char cell = rows[size_t(y)][size_t(x)];
            if (cell == '#') yard.AddWall({x, y});
            // The first cell of a letter fixes both ends; each later one moves only the second. As
            // cells are read row by row, the ends become opposite corners of the car.
            if (cell >= 'a') cars.try_emplace(cell, std::pair(Cell{x, y}, Cell{x, y})).first->second.second = {x, y};
        }
    // The map is sorted by letter, so 'a' becomes car 0 and 'b' car 1, wherever they stand. Swipes
    // in the tests use these numbers.
    for (const auto& [name, ends] : cars) {
        const int wide = ends.second.x - ends.first.x + 1, high = ends.second.y - ends.first.y + 1;
        // The longer side gives length and direction: three rows of "aa" are 2 wide and 3 high,
        // thus a car of length 3 that isn't horizontal.
        yard.AddCar({ends.first, std::max(wide, high), wide > high});
    }
    return yard;
}

// The reverse of Draw. Cars are lettered by number, so a drawing comes back unchanged only if its
// letters run from 'a' without a gap.
std::vector<std::string> Show(const Traffic& traffic) {
    const Yard& yard = traffic.Cells();
    std::vector<std::string> rows(size_t(yard.Height()), std::string(size_t(yard.Width()), '.'));
    for (int y = 0; y < yard.Height(); ++y)
        for (int x = 0; x < yard.Width(); ++x)
            if (const int found = yard.At({x, y}); found != Yard::Free)
                rows[size_t(y)][size_t(x)] = found == Yard::Wall ? '#' : char('a' + found);
    return rows;
}

struct Sent {
    Swipe swipe;
    float seconds = 0;  ///< after the previous swipe
};

/// Runs until nothing moves, and returns all events.
std::vector<Traffic::Event> Play(Traffic& traffic, const std::vector<Sent>& swipes) {
    constexpr float frame = 1 / 60.f;
    std::vector<Traffic::Event> events;
    const auto run = [&](float seconds) {
        // For 0 seconds there is no step at all, so swipes without a delay all arrive before the
        // traffic moves.
        for (float time = 0; time < seconds; time += frame) {
            traffic.Step(frame);
            // Events are collected after each step, so they stay in the order in which they
            // happened.
            for (const Traffic::Event& event : traffic.TakeEvents()) events.push_back(event);
        }
    };
    for (const Sent& sent : swipes) {
        run(sent.seconds);
        traffic.Send(sent.swipe);
    }
    // Gives the traffic up to 60 times half a second to settle; after that the check below fails.
    for (int i = 0; i < 60 && traffic.IsMoving(); ++i) run(.5f);
    EXPECT_FALSE(traffic.IsMoving());
    return events;
}

int Count(const std::vector<Traffic::Event>& events, Happening what) {
    return int(std::ranges::count(events, what, &Traffic::Event::what));
}

TEST(Traffic, DrivesUntilSomethingStopsIt) {
    struct Case {
        const char* name;
        std::vector<std::string> before;
        std::vector<Sent> swipes;
        std::vector<std::string> after;
        // Expected numbers of events; those left out of a case are 0 and are checked as well.
        int bumps = 0, honks = 0, left = 0;
    };
    // In the case of the two that meet, four cells lie between them: each car gets two, so "aaa"
    // moves from cells 1-3 to 3-5 and "bbb" from 8-10 to 6-8.
    const Case cases[] = {
        {"a free lane leads out", {"....aa", "....aa", "....aa"}, {{{0, -1}}}, {"......", "......", "......"}, 0, 0, 1},
        {"a wall before one lane is enough", {"aaa...", "aaa..#"}, {{{0, 1}}}, {"..aaa.", "..aaa#"}, 1},
        {"a standing car stops it", {"aaa.bb", "aaa.bb", "....bb"}, {{{0, 1}}}, {".aaabb", ".aaabb", "....bb"}, 1},
        {"no room at all is a bump as well", {"aaabb", "aaabb", "...bb"}, {{{0, 1}}}, {"aaabb", "aaabb", "...bb"}, 1},
        {"it can turn round on its way",
         {"#aaa......#", "#aaa......#"},
         {{{0, 1}}, {{0, -1}, .25f}},
         {"#aaa......#", "#aaa......#"},
         1},
        {"two that meet stop before each other",
         {"#aaa....bbb#", "#aaa....bbb#"},
         {{{0, 1}}, {{1, -1}}},
         {"#..aaabbb..#", "#..aaabbb..#"},
         2,
         1},
        {"who follows closely waits a moment",
         {"aaabbb.....", "aaabbb....."},
         {{{1, 1}}, {{0, 1}}},
         {"...........", "..........."},
         0,
         0,
         2},
    };
    for (const Case& each : cases) {
        Traffic traffic(Draw(each.before), {}, 10);
        const std::vector<Traffic::Event> events = Play(traffic, each.swipes);
        EXPECT_EQ(Show(traffic), each.after) << each.name;
        EXPECT_EQ(Count(events, Happening::Bumped), each.bumps) << each.name;
        EXPECT_EQ(Count(events, Happening::Honked), each.honks) << each.name;
        EXPECT_EQ(Count(events, Happening::PassedExitLine), each.left) << each.name;
        int perfect = 0;
        for (int car = 0; car < traffic.Cells().CarCount(); ++car) perfect += traffic.IsPerfect(car);
        // Also expects that every car that left is perfect, as both numbers must be equal.
        EXPECT_EQ(perfect, each.left) << each.name << ": only cars that left the yard may count as perfect";
    }
}

TEST(Traffic, CarsThatWaitForEachOtherInARingGiveUp) {
    const std::vector<std::string> ring = {"aaabb", "aaabb", "dd.bb", "ddccc", "ddccc"};
    Traffic traffic(Draw(ring), {}, 10);
    // Each car is blocked by the next: a by b, b by c, c by d and d by a. All four swipes arrive
    // before the first step, so no car has given up when the last one starts to wait.
    const std::vector<Traffic::Event> events = Play(traffic, {{{0, 1}}, {{1, 1}}, {{2, -1}}, {{3, -1}}});
    EXPECT_EQ(Show(traffic), ring);
    EXPECT_EQ(Count(events, Happening::Bumped), 4);
}

TEST(Traffic, CarsOnTheRoadKeepApart) {
    Traffic traffic(Draw({"aa.bb.cc", "aa.bb.cc", "aa.bb.cc", "........", "ddd..eee", "ddd..eee"}), {}, 10);
    // Each car stands at the edge it is sent to, so all five head for the road at once.
    for (const Swipe swipe : {Swipe{0, -1}, {1, -1}, {2, -1}, {3, -1}, {4, 1}}) traffic.Send(swipe);
    float nearest = 100;
    for (int frame = 0; frame < 60 * 30 && traffic.CarsLeft() > 0; ++frame) {
        traffic.Step(1 / 60.f);
        // Compares each pair once, and only while both are on the road; cars still in the yard may
        // stand closer.
        for (int a = 0; a < 5; ++a)
            for (int b = 0; b < a; ++b)
                if (traffic.StateOf(a) == State::OnRoad && traffic.StateOf(b) == State::OnRoad)
                    nearest = std::min(nearest, length(traffic.PoseOf(a).place - traffic.PoseOf(b).place));
    }
    EXPECT_EQ(traffic.CarsLeft(), 0);
    EXPECT_GT(nearest, 2);
}

/// A yard from which many cars reach the road at the same time.
Yard Crowd() {
    return Draw({"aabbbbcc", "aabbbbcc", "aaddddcc", "eeddddcc", "eeffggcc", "eeffgghh", "iiffgghh", "iijjgghh",
                 "iijjgghh", "iijj..hh", "iijj...."});
}

TEST(Traffic, WaitingCarsCanBeSwipedAgainAndStillReachTheRoad) {
    const Yard yard = Crowd();
    const std::vector<Swipe> way = Solve(yard);
    constexpr int pause = 20;  // frames
    // Repeats the whole run with a different rhythm of extra swipes, from every 10th to every
    // 120th frame.
    for (int often = 10; often <= 120; often += 10) {
        Traffic traffic(yard, {}, 10);
        for (int frame = 0; frame < 60 * 30; ++frame) {
            // Swipe number k of the solution is sent at frame 20 * k, whether or not the earlier
            // cars have gone.
            if (frame % pause == 0 && frame / pause < int(way.size())) traffic.Send(way[size_t(frame / pause)]);
            // The frame is tested in the loop condition, so on other frames no car is looked at.
            // The extra swipe keeps the car's direction and must not cost it its turn.
            for (int car = 0; frame % often == 0 && car < yard.CarCount(); ++car)
                if (traffic.StateOf(car) == State::AtRoad) traffic.Send({car, traffic.WayOf(car)});
            traffic.Step(1 / 60.f);
        }
        EXPECT_EQ(traffic.CarsLeft(), 0) << often;
    }
}

TEST(Traffic, CarsLeaveRoomForTheOneTheyLetInHoweverLongItTakes) {
    const Yard yard = Crowd();
    const std::vector<Swipe> way = Solve(yard);
    constexpr int pause = 10;  // frames
    // Moves the pause through the run, because only at some moments is a car just being let in.
    for (int pausedAt = 100; pausedAt <= 200; pausedAt += 20) {
        Traffic traffic(yard, {}, 10);
        for (int frame = 0; frame < 60 * 30; ++frame) {
            if (frame % pause == 0 && frame / pause < int(way.size())) traffic.Send(way[size_t(frame / pause)]);
            // At this one frame the road alone advances by 600 steps, ten seconds, before the next
            // full step.
            for (int i = 0; frame == pausedAt && i < 60 * 10; ++i) traffic.StepRoad(1 / 60.f);
            traffic.Step(1 / 60.f);
        }
        EXPECT_EQ(traffic.CarsLeft(), 0) << pausedAt;
    }
}

TEST(Traffic, TheLastCarHurriesHome) {
    const auto secondsOut = [](const std::vector<std::string>& rows) {
        Traffic traffic(Draw(rows), {}, 10);
        traffic.Send({0, -1});
        int frames = 0;
        // A car that never gets out counts as 30 seconds.
        for (; traffic.StateOf(0) != State::Out && frames < 60 * 30; ++frames) traffic.Step(1 / 60.f);
        return float(frames) / 60;
    };
    const float withOthers = secondsOut({"....aa", "....aa", "bb....", "bb...."});
    // In the first yard the second car is never sent, so car 0 isn't the last one. Alone it must
    // need less than 70% of that time: under 7 seconds if the other run took 10.
    EXPECT_LT(secondsOut({"....aa", "....aa", "......", "......"}), withOthers * .7f);
}

TEST(Traffic, WalkersStopForCarsButCarsDontStopForWalkers) {
    const Yard yard = Draw({"aaa....", "aaa....", ".......", "......."});
    const Ground ground{7, 4};
    // Walkers are placed in ground coordinates, so cells are converted; x = 5.5 is the middle of
    // the sixth column.
    const auto at = [&](float x, float y) { return ground.Of({x, y}); };
    {
        // The walker stays in the lane to the right of the car, which drives into him and is
        // thrown instead of leaving.
        Traffic traffic(yard, {Walker({at(5.5f, .5f), at(5.5f, 1.5f)})}, 10);
        const std::vector<Traffic::Event> events = Play(traffic, {{{0, 1}}});
        EXPECT_EQ(Count(events, Happening::HitWalker), 1);
        EXPECT_TRUE(traffic.Walkers()[0].isAngry);
        EXPECT_EQ(traffic.StateOf(0), State::Thrown);
    }
    {
        // Here the car stands still on columns 0 to 2 and the walker's path leads through it. He
        // must halt before its front at x = 3, with some distance.
        Traffic traffic(yard, {Walker({at(5.5f, .5f), at(.5f, .5f)})}, 10);
        for (int frame = 0; frame < 300; ++frame) traffic.Step(1 / 60.f);
        EXPECT_TRUE(traffic.Walkers()[0].isHalted);
        EXPECT_GT(traffic.Walkers()[0].place.x, at(3.3f, 0).x);
    }
}

TEST(Swipe, IsNamedByItsLongerSide) {
    // A side of exactly 288 is still a tap, 289 is a swipe. With equal sides the vertical one
    // wins, and a positive y means up.
    const struct {
        Vec2 way;
        const char* name;
    } cases[] = {{{288, 0}, "Tap"},        {{289, 0}, "Right Swipe"},   {{-289, 288}, "Left Swipe"},
                 {{300, 300}, "Up Swipe"}, {{300, -300}, "Down Swipe"}, {{0, -289}, "Down Swipe"}};
    for (const auto& [way, name] : cases)
        EXPECT_EQ(NameOfSwipe({100, 900}, Vec2(100, 900) + way, 288), name) << way.x << ", " << way.y;
}

TEST(Hint, ShowsACarThatCanLeaveOrMakeRoom) {
    // This car could leave both ways; forward is expected. With a wall in front, the next check
    // expects the way back.
    EXPECT_EQ(FindHint(Draw({"aaa..", "aaa.."})), Swipe(0, 1));
    EXPECT_EQ(FindHint(Draw({"aaa.#", "aaa.#"})), Swipe(0, -1));
    const Yard crossed =
        Draw({"########", "####bb##", "#aaabb..", "#aaabb..", "####..##", "####..##", "####..##", "########"});
    // Car b can't leave, as walls close its lane at both ends, but it can move three cells down
    // and clear the way for a.
    EXPECT_EQ(FindHint(crossed), Swipe(1, 1));
    // The car has one free cell, but moving there leads nowhere, so there is no hint.
    EXPECT_EQ(FindHint(Draw({"#aaa.#", "#aaa.#"})), std::nullopt);
}

}  // namespace
}  // namespace parking
