#pragma once
#include "engine/core/describe.h"
#include "watersort/base/board/board.h"

#include <optional>
#include <string>
#include <vector>

namespace watersort {

/// A board that the player has not left, as far as he has come. It lies in the record of its mode and is written with
/// every pour, so that nothing is lost whatever ends the game.
struct SavedBoard {
    int level = 0;  ///< 0: there is none
    std::vector<std::string> levelDataStr;
    std::vector<std::string> stepRecoder;
    int curStep = 0;
    bool isTapReady = false;  ///< the tap prop was used, and nothing has run out yet

    /// The one that is being played.
    static SavedBoard Current(int level);

    /// Its tubes with the steps that led there. None, with a line, when something is wrong with it.
    std::optional<Board> Read() const;
    /// The running level goes on with it. None, with a line, when it doesn't belong to that level.
    std::optional<Board> Resume() const;
};
DESCRIBE(SavedBoard, level, levelDataStr, stepRecoder, curStep, isTapReady)

}  // namespace watersort
