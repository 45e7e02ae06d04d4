#pragma once
#include "framework/screens/clicks.h"
#include "parking/level/play/game_manager.h"

namespace parking {

/// Adds the action of a button that leads away from the yard. If the level is won and the last cars are still driving
/// home, the button shows the result instead.
inline void AddWayOut(const Ref<Button>& button, Delegate<void()> action) {
    AddClick(button, Delegate<void()>(button.Get(), [action = std::move(action)] {
                 GameManager* yard = GameManager::Instance();
                 if (!yard || !yard->ShowWin()) action();
             }));
}

}  // namespace parking
