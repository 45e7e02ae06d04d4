#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

namespace levels {

using Words = std::vector<std::string>;

/// The commands for the levels of a game. A command receives the arguments after its name and returns the exit code, 0
/// for success. Each game has "check", which proves all its levels.
struct Game {
    std::string usage;
    std::map<std::string, std::function<int(const Words&)>> commands;
};

Game Courtyard();
Game Glasshouse();
Game Shed();

int Number(const std::string& text);

}  // namespace levels
