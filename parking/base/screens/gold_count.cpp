/*
 * Counts a number through a text with a one-second tween on real time. The input block lives
 * inside the tween's setter, while a touch handler bound to `owner` can end the coin flights and
 * jump the tween to its end.
 */
#include "parking/base/screens/gold_count.h"

#include "engine/motion/tween.h"
#include "engine/ui/input_block.h"
#include "framework/input/input_manager.h"
#include "parking/base/screens/overlays.h"

#include <cmath>
#include <string>

namespace parking {

void CountGold(Tracked& owner, const Ref<Text>& text, int from, int to, Delegate<void()> onCounted) {
    constexpr float seconds = 1;
    const InputBlock block;  // captured by the tween's setter, so that it ends with the count
    const Tween count = Change(owner, float(from), float(to), seconds, [text, block](float value) {
        if (text) text->SetWords(std::to_string(int(std::round(value))));
    });
    count.OnRealTime().Then(std::move(onCounted));
    const auto hurry = [count, start = Frame::Current().realTime](float, float) {
        // The handler outlives the count, so touches after it must do nothing. IsTooNew gets the
        // time at which the count began, so that the tap which caused the count doesn't also cut
        // it short.
        if (!count.IsRunning() || PointerEvents::Instance().IsTooNew(start)) return;
        FlyGoldUI::FinishFlights();
        count.Complete();
    };
    InputManager::Instance().onTouchBegin.Add(Delegate<void(float, float)>(&owner, hurry));
}

}  // namespace parking
