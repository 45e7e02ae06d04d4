#pragma once
#include "framework/screens/clicks.h"
#include "parking/level/play/game_manager.h"

namespace parking {

/// For a button that leads away from the yard. Whoever presses it while the last cars drive home first sees what he has
/// won.
inline void AddWayOut(const Ref<Button>& button, Delegate<void()> action) {
    AddClick(button, Delegate<void()>(button.Get(), [action = std::move(action)] {
                 GameManager* yard = GameManager::Instance();
                 if (!yard || !yard->ShowWin()) action();
             }));
}

}  // namespace parking
