#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

namespace levels {

using Words = std::vector<std::string>;

/// What can be done with the levels of a game. A command gets the words behind it and says what the program ends with:
/// 0 when all is well. Each game has "check", which proves all its levels.
struct Game {
    std::string usage;
    std::map<std::string, std::function<int(const Words&)>> commands;
};

Game Courtyard();
Game Glasshouse();
Game Shed();

int Number(const std::string& text);

}  // namespace levels
