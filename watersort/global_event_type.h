#pragma once
#include "framework/messages/global_event_type.h"
#include "watersort/watersort.h"

namespace watersort {

/// Messages of this game, in addition to those of the framework. Messages that only one room of extras/ sends are
/// declared there.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr std::string_view RefreshCoinShow = "RefreshCoinShow";  ///< the player's coins have changed
    static constexpr std::string_view GotoAddCoin = "GotoAddCoin";          ///< turn to a skin page: SkinUIPageType

    static constexpr std::string_view RrfreshTaskRedPointShow = "RrfreshTaskRedPointShow";
    static constexpr std::string_view UpdateTaskListShow = "RefreshTaskListShow";
    static constexpr std::string_view RefreshAchiPointShow = "RefreshAchiPointShow";
    static constexpr std::string_view RrfreshSkinRedPointShow = "RrfreshSkinRedPointShow";

    /// The number of completed tubes has changed.
    static constexpr std::string_view RefreshComCupNumInChamp = "RefreshComCupNumInChamp";
};

}  // namespace watersort
