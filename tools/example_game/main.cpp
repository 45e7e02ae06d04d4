#include "engine/application/application.h"
#include "engine/debug/drive_script.h"
#include "tools/example_game/garden_game.h"

#include <fmt/format.h>

#include <fstream>

/// The smallest game that stands on the framework, to look at and to copy from. With a file it plays that script.
int main(int count, char** words) {
    if (count < 2) return engine::Application::Run({.name = "example-game", .title = "Example"}, example::OpenGame);
    std::ifstream script(words[1]);
    if (!script) {
        fmt::print(stderr, "Cannot read {}\n", words[1]);
        return 1;
    }
    engine::Driver driver({.start = example::OpenGame});
    return engine::Drive(driver, script, words[1]);
}
