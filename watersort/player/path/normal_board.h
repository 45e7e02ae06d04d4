#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/levels/saved_board.h"

namespace watersort {

/// Saves the unfinished board of the numbered path.
class NormalBoardManager : public RecordManager<SavedBoard> {
public:
    NormalBoardManager() : RecordManager("NormalBoardManager") {}
};

}  // namespace watersort
