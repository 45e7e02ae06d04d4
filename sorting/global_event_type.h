#pragma once
#include "framework/messages/global_event_type.h"
#include "sorting/sorting.h"

namespace sorting {

/// The game's own messages beside those of the framework.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr Name MoneyChange = "MoneyChange";          ///< the player has more or fewer coins
    static constexpr Name LevelLoadFinish = "LevelLoadFinish";  ///< a level stands there
    static constexpr Name SetTitle = "SetTitle";                ///< bool: a level begins, or is over. None: no level
    static constexpr Name ClickFridge = "ClickFridge";          ///< the doors open
    static constexpr Name SetTips = "SetTips";                  ///< a row is full
    static constexpr Name OnGuideUpdate = "OnGuideUpdate";      ///< another step of the lesson, or its end
    static constexpr Name Success = "Success";                  ///< the closet is put away
};

}  // namespace sorting
