#pragma once
#include "framework/messages/global_event_type.h"
#include "sorting/sorting.h"

namespace sorting {

/// Messages that only the sorting game sends, in addition to those of the framework.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr Name MoneyChange = "MoneyChange";          ///< the player's number of coins has changed
    static constexpr Name LevelLoadFinish = "LevelLoadFinish";  ///< a level has been built
    static constexpr Name SetTitle = "SetTitle";        ///< args: true if a level starts, false if it ended, or none
    static constexpr Name ClickFridge = "ClickFridge";  ///< the player has opened the doors of the closet
    static constexpr Name SetTips = "SetTips";          ///< the player has completed a row of things
    static constexpr Name OnGuideUpdate = "OnGuideUpdate";  ///< the tutorial has moved to another step, or ended
    static constexpr Name Success = "Success";              ///< the player has completed the level
};

}  // namespace sorting
