#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/saved_variable.h"
#include "parking/base/tables/setting_config.h"
#include "parking/global_event_type.h"

#include <functional>

namespace parking {

/// The parts of this game between which clouds close and open.
enum class GamePart { Levels, Village };

/// The way to the village, which lies further up the house.
class VillageDoor : public SingleClass<VillageDoor> {
public:
    /// Something there waits for the player. Set by the village.
    std::function<bool()> hasNews;

    /// Whether the player has been there.
    static constexpr SavedVariable<int> hasEntered{"FirstEnterKelp"};

    /// The player has come far enough.
    static bool IsOpenAt(int level) { return level >= Setting().KelpUnlockLevelCon; }
    bool HasNews() const { return hasNews && hasNews(); }
    void Enter() { MsgDispatcher::SendMessage(GlobalEventType::GlobalChangeGame, GamePart::Village); }
};

}  // namespace parking
