#pragma once
#include "engine/core/describe.h"
#include "watersort/base/board/board.h"

#include <optional>
#include <string>
#include <vector>

namespace watersort {

/// The unfinished board of a level. It is part of the record of its mode and is saved after every pour, so that nothing
/// is lost however the game ends.
struct SavedBoard {
    int level = 0;  ///< 0: there is no board
    std::vector<std::string> levelDataStr;
    std::vector<std::string> stepRecoder;
    int curStep = 0;
    bool isTapReady = false;  ///< the bottom tap is open, and no pour has used it yet

    /// Returns the current board, to be saved as that of `level`.
    static SavedBoard Current(int level);

    /// Creates a board from the saved data, with its steps. Returns nullopt and logs an error if the data are damaged.
    std::optional<Board> Read() const;
    /// Returns the board to continue the current level, and restores its remaining pours. Returns nullopt and logs an
    /// error if the board doesn't belong to that level.
    std::optional<Board> Resume() const;
};
DESCRIBE(SavedBoard, level, levelDataStr, stepRecoder, curStep, isTapReady)

}  // namespace watersort
