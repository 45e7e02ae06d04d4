/*
 * Flies a copy of the coin model to a target and then calls onArrived, or calls it at once without
 * a model, so callers can rely on it to continue.
 */
#include "sorting/home/title/fly_ui.h"

#include "common/widgets/fly_coin_anima.h"
#include "sorting/base/sound/audio_help.h"

namespace sorting {

void FlyUI::FlyCoins(const Object& from, Object& to, Delegate<void()> onArrived) {
    const Ref<Object> model = Get("objFlyCoins");
    if (!model) return onArrived();
    Object& coins = model->Copy(model->Parent());
    coins.transform.SetWorldPosition(from.transform.WorldPosition());
    tasks.Run(&FlyUI::Fly, this, Ref<Object>(&coins), Ref<Object>(&to), std::move(onArrived));
    AudioHelp::Play(Sound::Coins);
}

Task<> FlyUI::Fly(Ref<Object> coins, Ref<Object> to, Delegate<void()> onArrived) {
    // Lives in the coroutine, so the reference in the wait below stays valid.
    FlyCoinAnima flight(*coins.Get(), *to.Get(), {});
    flight.StartFlyCoin();
    co_await Until([&flight] { return !flight.IsFlying(); });
    coins->Destroy();
    onArrived();
}

}  // namespace sorting
