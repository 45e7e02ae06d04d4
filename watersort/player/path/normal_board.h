#pragma once
#include "engine/core/describe.h"
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// A level that the player has not left, as far as he has come.
struct NormalBoard {
    int level = 0;  ///< 0: there is none
    std::vector<std::string> levelDataStr;
    std::vector<std::string> stepRecoder;
    int curStep = 0;
    bool isTapReady = false;  ///< the tap prop was used, and nothing has run out yet
};
DESCRIBE(NormalBoard, level, levelDataStr, stepRecoder, curStep, isTapReady)

/// Written with every pour, so that nothing is lost whatever ends the game.
class NormalBoardManager : public RecordManager<NormalBoard> {
public:
    NormalBoardManager() : RecordManager("NormalBoardManager") {}
};

}  // namespace watersort
