/*
 * Searches the parked cars for a possible swipe and shows it as a guide, which gets Show as its
 * callback. Without a move or a guide, it searches again after a second while cars are left.
 */
#include "parking/level/play/move_hint.h"

#include "parking/base/yard/hint.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/signs/game_show_sprite_ui.h"

namespace parking {

void MoveHint::Start() {
    isOn = true;
    Show();
}

void MoveHint::Stop() {
    isOn = false;
    waiting.Cancel();
    GameShowSpriteUI::StopGuide();
}

void MoveHint::Refresh() {
    if (isOn) Show();
}

void MoveHint::Show() {
    // A waiting search is dropped first, so a Refresh doesn't leave two of them running.
    waiting.Cancel();
    const Traffic* rules = yard.Rules();
    const std::optional<Swipe> hint = rules ? FindHint(rules->YardWithParkedCars()) : std::nullopt;
    const Delegate<void()> again(this, [this] { Show(); });
    if (hint &&
        GameShowSpriteUI::ShowGuide(*yard.Cars()[size_t(hint->car)], rules->DirectionOf(hint->car, hint->way), again))
        return;
    GameShowSpriteUI::StopGuide();
    const auto lookAgain = [this]() -> Task<> {
        co_await Seconds(1);
        Show();
    };
    if (yard.CarsLeft() > 0) waiting.Run(lookAgain);
}

}  // namespace parking
