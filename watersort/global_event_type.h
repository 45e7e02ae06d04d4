#pragma once
#include "framework/messages/global_event_type.h"
#include "watersort/watersort.h"

namespace watersort {

/// The game's own messages beside those of the framework. What only a room of extras/ says stands there.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr std::string_view RefreshCoinShow = "RefreshCoinShow";  ///< the player has more or fewer coins
    static constexpr std::string_view GotoAddCoin = "GotoAddCoin";          ///< the skins page is to offer coins

    static constexpr std::string_view RrfreshTaskRedPointShow = "RrfreshTaskRedPointShow";
    static constexpr std::string_view UpdateTaskListShow = "RefreshTaskListShow";
    static constexpr std::string_view RefreshAchiPointShow = "RefreshAchiPointShow";
    static constexpr std::string_view RrfreshSkinRedPointShow = "RrfreshSkinRedPointShow";

    /// Another number of tubes is completed.
    static constexpr std::string_view RefreshComCupNumInChamp = "RefreshComCupNumInChamp";
};

}  // namespace watersort
