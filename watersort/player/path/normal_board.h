#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/levels/saved_board.h"

namespace watersort {

/// The level of the path that the player has not left.
class NormalBoardManager : public RecordManager<SavedBoard> {
public:
    NormalBoardManager() : RecordManager("NormalBoardManager") {}
};

}  // namespace watersort
