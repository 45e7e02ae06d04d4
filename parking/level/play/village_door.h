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

/// The way to the village. Rooms on this floor can't use the village itself, which is on a higher one.
class VillageDoor : public SingleClass<VillageDoor> {
public:
    /// Whether something in the village waits for the player. Set by the village.
    std::function<bool()> hasNews;

    /// Whether the player has been in the village.
    static constexpr SavedVariable<int> hasEntered{"FirstEnterKelp"};

    /// Whether the village is open at this level.
    static bool IsOpenAt(int level) { return level >= Setting().KelpUnlockLevelCon; }
    bool HasNews() const { return hasNews && hasNews(); }
    void Enter() { MsgDispatcher::SendMessage(GlobalEventType::GlobalChangeGame, GamePart::Village); }
};

}  // namespace parking
