#pragma once
#include "framework/messages/global_event_type.h"
#include "sorting/sorting.h"

namespace sorting {

/// The game's own messages, in addition to those of the framework.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr Name MoneyChange = "MoneyChange";          ///< the player has more or fewer coins
    static constexpr Name LevelLoadFinish = "LevelLoadFinish";  ///< a level has been built
    static constexpr Name SetTitle = "SetTitle";                ///< bool: a level starts or has ended; empty: no level
    static constexpr Name ClickFridge = "ClickFridge";          ///< the doors of the closet open
    static constexpr Name SetTips = "SetTips";                  ///< a thing completes a row
    static constexpr Name OnGuideUpdate = "OnGuideUpdate";      ///< a lesson goes on to another step, or ends
    static constexpr Name Success = "Success";                  ///< the level is completed
};

}  // namespace sorting
