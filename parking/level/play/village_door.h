#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/saved_variable.h"
#include "parking/base/tables/setting_config.h"
#include "parking/global_event_type.h"

#include <functional>

namespace parking {

/// The parts of this game. ChangeGameUI shows the transition between them.
enum class GamePart { Levels, Village };

/// Opens the village for code in lower layers, which can't include the village itself.
class VillageDoor : public SingleClass<VillageDoor> {
public:
    /// Returns whether something new waits for the player in the village. Set when the game starts.
    std::function<bool()> hasNews;

    /// 1 if the player has ever entered the village.
    static constexpr SavedVariable<int> hasEntered{"FirstEnterKelp"};

    /// Whether a player who has reached this level can enter the village.
    static bool IsOpenAt(int level) { return level >= Setting().KelpUnlockLevelCon; }
    bool HasNews() const { return hasNews && hasNews(); }
    void Enter() { MsgDispatcher::SendMessage(GlobalEventType::GlobalChangeGame, GamePart::Village); }
};

}  // namespace parking
