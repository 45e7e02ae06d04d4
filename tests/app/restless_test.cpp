/*
 * Runs the restless player once for each combination of room and seed. The playgrounds are created
 * anew for each run, so no state of theirs passes from one seed to the next, and the environment
 * can widen or narrow the choice of seeds.
 */
#include "app/games.h"
#include "engine/core/strings.h"
#include "tests/app/restless_player.h"
#include "tests/parking/playground.h"
#include "tests/sorting/playground.h"
#include "tests/watersort/playground.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <numeric>
#include <tuple>

namespace app {
namespace {

/// Returns the seeds to play: three, or those given by the environment, as RESTLESS=17 or RESTLESS=1-300.
std::vector<int> Seeds() {
    const char* wish = std::getenv("RESTLESS");
    if (!wish) return {1, 2, 3};
    const std::vector<std::string_view> ends = Split(wish, '-');
    // A single number is both the first and the last piece, so 17 gives one seed. A reversed range
    // such as 5-2 also gives one, 5, and a start that isn't a number becomes 1.
    const int first = ParseNumber<int>(ends.front()).value_or(1), last = ParseNumber<int>(ends.back()).value_or(first);
    std::vector<int> seeds(size_t(std::max(last - first, 0) + 1));
    std::iota(seeds.begin(), seeds.end(), first);
    return seeds;
}

class Restless : public testing::TestWithParam<std::tuple<std::string_view, int>> {};

TEST_P(Restless, Plays) {
    RestlessPlayer::Grounds grounds;
    grounds["watersort"] = std::make_unique<watersort::Playground>();
    grounds["sorting"] = std::make_unique<sorting::Playground>();
    grounds["parking"] = std::make_unique<parking::Playground>();
    const auto [game, seed] = GetParam();
    // The player keeps a reference to the map, and as a temporary it is gone before the map is.
    RestlessPlayer(game, uint64_t(seed), grounds).Play(600);
}

INSTANTIATE_TEST_SUITE_P(In, Restless, testing::Combine(testing::ValuesIn(Rooms()), testing::ValuesIn(Seeds())),
                         [](const auto& test) {
                             // Gives names such as In/Restless.Plays/sorting_2, by which one
                             // failing run can be repeated.
                             return fmt::format("{}_{}", std::get<0>(test.param), std::get<1>(test.param));
                         });

}  // namespace
}  // namespace app
