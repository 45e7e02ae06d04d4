/*
 * Carries out the commands for the sorting levels. Shed() pairs the usage text with a table of
 * names and functions that take the remaining words and return 0 on success; bad input ends in an
 * exception instead. WithTables loads the tables before a command runs, except for openings, which
 * works without them. The commands read closets and solutions from files, look up levels with
 * Find, and leave generating, solving and simulating to other functions. Fill and SolveClosets
 * change their copies in memory and call Save once at the end, so a failure before that leaves the
 * files as they were.
 */
#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "sorting/base/placing/opening.h"
#include "tools/levels/games.h"
#include "tools/levels/parallel.h"
#include "tools/levels/sorting/check.h"
#include "tools/levels/sorting/maker.h"
#include "tools/levels/sorting/report.h"
#include "tools/levels/sorting/tables.h"
#include "tools/levels/sorting/way.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace levels {
namespace shed {
namespace {

constexpr std::string_view usage =
    R"(  fill [level] [thing] ...    generates all closets as planned in content/sorting/levels/plan.csv, or other ones for the
                              given levels; things that are named must be in them
  solve <level> ...           finds solutions for closets that were set by hand, and saves them
  curve [level] ...           simulates players: prints the tables in content/sorting/balance.md, or the results of levels
  rate                        prints one line per level for other programs: how many of a hundred careless, average and
                              careful players win
  check                       checks that all closets are in the tables, follow the rules and can be filled
  show <level>                prints where everything lies in the solution as JSON, for the programs that draw closets
  openings                    prints how each kind of compartment opens, and where the camera looks into it, as JSON
)";

// Returns a reference into the given map, so the map must live longer than the result.
const Closet& Find(const Closets& closets, const std::string& level) {
    const auto closet = closets.find(Number(level));
    if (closet == closets.end()) throw std::runtime_error("there is no level " + level);
    return closet->second;
}

// Near levels clash if their rows are equal, even when their things differ; levels further apart
// clash only through AreTwins. With near at 8, levels 20 and 27 are near, 20 and 28 are not. A
// closet is not compared with the entry of its own level.
bool HasTwin(const Closet& closet, const Closets& closets) {
    constexpr int near = 8;  ///< closets of levels closer than this must not look the same
    return std::ranges::any_of(closets, [&](const auto& each) {
        const Closet& other = each.second;
        const bool isNear = std::abs(other.level - closet.level) < near;
        return other.level != closet.level && ((isNear && other.rows == closet.rows) || AreTwins(closet, other));
    });
}

/// The closets to make.
struct Order {
    // Starts as the whole plan; ReadOrder strikes out what wasn't asked for.
    std::vector<LevelPlan> plans = ReadPlan();
    ThingList things;  ///< must be in every closet
    // The seed for Make. It stays the same when no levels are named, so a full run can be
    // repeated.
    uint64_t luck = 7;
};

// Words that parse as numbers are levels, and the others are keys of things, in whatever order
// they come. An unknown key throws here, before any closet is made.
Order ReadOrder(const Words& words) {
    Order order;
    std::vector<int> levels;
    for (const std::string& word : words) {
        if (engine::ParseNumber<int>(word))
            levels.push_back(Number(word));
        else
            order.things.push_back(&FindThing(word));
    }
    // Without named levels everything but the lessons stays.
    std::erase_if(order.plans, [&](const LevelPlan& plan) {
        return plan.IsLesson() || (!levels.empty() && std::ranges::find(levels, plan.level) == levels.end());
    });
    // Every named level should have kept its plan, so a shorter list means that one was struck out
    // or was never there.
    if (order.plans.size() < levels.size())
        throw std::runtime_error("some of these levels can't be generated: they are lessons, or not in plan.csv");
    // Named levels change the seed, so that they get other closets than in a full run: levels 20
    // and 31 give 7 + 20 + 31 = 58.
    for (const int level : levels) order.luck += level;
    // A named thing goes into every closet of the order, so the lowest level decides. A thing from
    // level 20 on is refused for levels 12 and 30, and also when no level is named.
    for (const Thing* thing : order.things)
        if (levels.empty() || std::ranges::min(levels) < thing->from)
            throw std::runtime_error(fmt::format("{} may only be used from level {} on", thing->key, thing->from));
    return order;
}

// Works in two steps: candidates are made in parallel, as they don't depend on each other, but
// chosen one level after the other, because each choice must differ from those made before it.
int Fill(const Words& words) {
    const Order order = ReadOrder(words);
    const std::vector<LevelPlan>& plans = order.plans;
    // Has its full size from the start, so that each parallel job writes only to its own element.
    std::vector<std::vector<Candidate>> found(plans.size());
    ForEachInParallel(int(found.size()),
                      [&](int i) { found[size_t(i)] = Make(plans[size_t(i)], order.luck, order.things); });

    Closets closets = ReadClosets();
    Solutions solutions = ReadSolutions();
    // The old closets of these levels must go first, or new candidates would be turned down for
    // resembling closets that are about to be replaced.
    for (const LevelPlan& plan : plans) closets.erase(plan.level);
    int missing = 0;
    for (size_t i = 0; i < plans.size(); ++i) {
        // Make returns the best first, so the first one without a twin is the best that can be
        // used.
        const auto best = std::ranges::find_if(found[i], [&](auto& each) { return !HasTwin(each.closet, closets); });
        if (best == found[i].end()) {
            fmt::print(stderr, "no closet found for level {}\n", plans[i].level);
            ++missing;
            // Goes on after a failure, so that one run names every level without a closet.
            continue;
        }
        solutions[plans[i].level] = std::move(best->taps);
        closets[plans[i].level] = std::move(best->closet);
    }
    // Saves all or nothing: a single missing level keeps the files unchanged and makes the command
    // return 1.
    if (missing == 0) Save(closets, solutions);
    return missing > 0;
}

int SolveClosets(const Words& words) {
    const Closets closets = ReadClosets();
    Solutions solutions = ReadSolutions();
    for (const std::string& level : words) {
        auto taps = Solve(Find(closets, level));
        // Throws before Save, so the solutions found for earlier words are dropped too.
        if (!taps) throw std::runtime_error("found no solution for level " + level);
        solutions[Number(level)] = std::move(*taps);
    }
    Save(closets, solutions);
    return 0;
}

int Curve(const Words& words) {
    const Closets closets = ReadClosets();
    if (words.empty()) ReportCurve(closets);
    for (const std::string& level : words) ReportCloset(Find(closets, level));
    return 0;
}

int RateAll(const Words&) {
    constexpr int games = 100;
    std::vector<std::pair<Closet, std::array<int, 3>>> ratings;
    // Copies the closets into a vector, because the parallel loop needs an index and a separate
    // place for each result.
    for (auto& [level, closet] : ReadClosets()) ratings.push_back({closet, {}});
    ForEachInParallel(int(ratings.size()), [&](int i) {
        auto& [closet, winners] = ratings[size_t(i)];
        // The seed is fixed, so the same closets give the same numbers in each run.
        winners = CountWinners(closet, games, 1);
    });
    // Prints only after all jobs are done, which keeps the lines in order. Level 12 with 34
    // careless, 61 average and 88 careful winners becomes "12 34 61 88".
    for (const auto& [closet, winners] : ratings) fmt::print("{} {}\n", closet.level, fmt::join(winners, " "));
    return 0;
}

int CheckClosets(const Words&) {
    const std::vector<std::string> problems = Check(ReadClosets(), ReadSolutions());
    for (const std::string& problem : problems) fmt::print(stderr, "{}\n", problem);
    return !problems.empty();
}

// Replays the saved solution in freshly opened rooms and prints where the things end up. The taps
// must be dropped in their saved order, since where a thing lands depends on what already lies
// there.
int Show(const Words& words) {
    // Must be a copy: the map that Find looks into is gone at the end of this line.
    Closet closet = Find(ReadClosets(), words.at(0));
    closet.spare.clear();  // so that the locked compartment is shown too
    std::vector<Room> rooms = OpenRooms(closet);
    const std::vector<Tap> taps = ReadSolutions().at(closet.level);
    // An empty text means that the solution works. Checking first matters because the results of
    // Drop below are not looked at.
    if (const std::string fault = Follow(closet, taps); !fault.empty()) throw std::runtime_error(fault);
    for (const auto& [thing, compartment, x, z] : taps)
        std::ranges::find(rooms, compartment, &Room::uid)->Drop(*thing, x, z);
    engine::Json shown = engine::Json::object();
    for (const Room& room : rooms) {
        engine::Json things = engine::Json::array();
        for (const auto& [id, kind, size, at] : room.content.Things()) {
            // The size depends on the type of compartment that the thing lies in, so the thing's
            // own size would not do.
            const ThingSize taken = SizeIn(room.kind->type, size);
            things.push_back({{"thing", FindThing(kind).key},
                              {"at", {at.x, at.y, at.z}},
                              {"size", {taken.wide, taken.high, taken.deep}}});
        }
        shown[room.uid] = {{"isFull", room.content.IsFull()}, {"things", things}};
    }
    fmt::print("{}\n", shown.dump());
    return 0;
}

/// Works before the tables exist, because their cameras depend on it.
int ShowOpenings(const Words&) {
    const auto numbers = [](Vec3 place) { return engine::Json{place.x, place.y, place.z}; };
    engine::Json shown = engine::Json::array();
    // Goes through the types in the order of their values, so the position in the array is the
    // number of the GridType.
    for (int type = 0; type < int(GridType::None); ++type) {
        const auto& [move, tip, eye, byHeight, tilt] = OpeningOf(GridType(type));
        // byHeight is rounded to two decimals: 0.456 is printed as 0.46.
        shown.push_back({{"move", numbers(move)},
                         {"tip", tip},
                         {"eye", numbers(eye)},
                         {"byHeight", std::round(byHeight * 100.) / 100},
                         {"tilt", tilt}});
    }
    fmt::print("{}\n", shown.dump());
    return 0;
}

// The command is a template argument, so that each wrapped command is still a plain function with
// the signature that the table in Shed() needs. Calling Things() and Kinds() up front reports
// entries missing in the tables before the command does anything, and the tables stay loaded until
// it returns.
template <int (*command)(const Words&)>
int WithTables(const Words& words) {
    const TableFiles tables;
    Things();
    Kinds();
    return command(words);
}

}  // namespace
}  // namespace shed

Game Shed() {
    using namespace shed;
    return {std::string(usage),
            {
                {"fill", WithTables<Fill>},
                {"solve", WithTables<SolveClosets>},
                {"curve", WithTables<Curve>},
                {"rate", WithTables<RateAll>},
                {"check", WithTables<CheckClosets>},
                {"show", WithTables<Show>},
                {"openings", ShowOpenings},
            }};
}

}  // namespace levels
