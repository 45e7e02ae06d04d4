/*
 * Looks up the game and the command named on the command line and runs it with the remaining
 * words. Exceptions from a command end in Run, which prints them and returns 2, the same exit code
 * as for wrong usage.
 */
#include "engine/core/strings.h"
#include "tools/levels/games.h"

#include <fmt/format.h>

#include <stdexcept>

namespace levels {

int Number(const std::string& text) {
    const auto number = engine::ParseNumber<int>(text);
    if (!number) throw std::runtime_error("\"" + text + "\" is not a number");
    return *number;
}

namespace {

const std::map<std::string, Game>& Games() {
    static const std::map<std::string, Game> games = {
        {"parking", Courtyard()}, {"sorting", Shed()}, {"watersort", Glasshouse()}};
    return games;
}

int PrintUsage() {
    fmt::print("levels check                checks the levels of all games\n");
    fmt::print("levels <game> <command> ... runs a command for one game. Start it in the project's folder\n");
    for (const auto& [name, game] : Games()) fmt::print("\nlevels {} ...\n\n{}", name, game.usage);
    return 2;
}

int Run(const std::string& name, const std::string& command, const Words& words) {
    const auto game = Games().find(name);
    if (game == Games().end() || !game->second.commands.contains(command)) return PrintUsage();
    // A command such as PlayYards reads its arguments with at(), so out_of_range is taken for a
    // missing argument and caught ahead of the general case. An out_of_range with another cause
    // gets the same message.
    try {
        return game->second.commands.at(command)(words);
    } catch (const std::out_of_range&) {
        fmt::print(stderr, "levels {} {}: an argument is missing\n\n{}", name, command, game->second.usage);
    } catch (const std::exception& error) {
        fmt::print(stderr, "levels {} {}: {}\n", name, command, error.what());
    }
    return 2;
}

int CheckAll() {
    int failed = 0;
    // The other games are still checked after one has failed. Exit codes are merged bit by bit, so
    // 1 and 2 give 3.
    for (const auto& [name, game] : Games()) failed |= Run(name, "check", {});
    return failed;
}

}  // namespace
}  // namespace levels

int main(int count, char** words) {
    if (count == 2 && words[1] == std::string("check")) return levels::CheckAll();
    // words[0] is the program itself: "levels parking check" has a count of 3 and hands over an
    // empty list.
    return count < 3 ? levels::PrintUsage() : levels::Run(words[1], words[2], {words + 3, words + count});
}
