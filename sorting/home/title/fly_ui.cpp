#include "sorting/home/title/fly_ui.h"

#include "sorting/base/sound/audio_help.h"

namespace sorting {

void FlyUI::FlyCoins(const Object& from, Object& to, Delegate<void()> onArrived) {
    const Ref<Object> coins = Get("objFlyCoins");
    if (!coins) return onArrived();
    coins->transform.SetWorldPosition(from.transform.WorldPosition());
    flight.emplace(*coins.Get(), to, std::move(onArrived));
    flight->StartFlyCoin();
    AudioHelp::Play(Sound::Coins);
}

}  // namespace sorting
