/*
 * Implements overlays that callers use without holding a pointer to them. Static functions look
 * the screen up through UIModule and do nothing if there is none, while texts and coin flights
 * arrive as messages through MsgDispatcher. Fades and flights run on real time. The coins are
 * pooled, and the active flag of a coin tells whether it is flying.
 */
#include "parking/base/screens/overlays.h"

#include "engine/ui/animation.h"
#include "engine/ui/looks.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/tools/random_helper.h"
#include "parking/base/sound/sounds.h"
#include "parking/global_event_type.h"

#include <algorithm>

namespace parking {

// ---- darkening

Task<> SceneSwitchUI::DoSceneDark() {
    const Ref<SceneSwitchUI> screen = UIModule::GetUI<SceneSwitchUI>();
    if (screen) co_await screen->Await();  // or else it would get dark after DoSceneLight
    // `screen` is tested again because it may have gone during the wait above.
    if (!screen || screen->switchBg->Get<Image>()->Alpha() == 1) co_return;
    FadeTo(*screen->switchBg.Get(), 1, seconds).OnRealTime();
    // The fade itself isn't awaited; an equal wait on real time keeps the task in step with it.
    co_await RealSeconds(seconds);
}

void SceneSwitchUI::DoSceneLight() {
    const SceneSwitchUI* screen = UIModule::GetUI<SceneSwitchUI>();
    if (screen && screen->switchBg) FadeTo(*screen->switchBg.Get(), 0, seconds).OnRealTime();
}

void SceneSwitchUI::SetDark(bool isDark) {
    const SceneSwitchUI* screen = UIModule::GetUI<SceneSwitchUI>();
    if (!screen || !screen->switchBg) return;
    // A fade that is still running would overwrite the alpha set below.
    StopTweensOf(*screen->switchBg.Get());
    screen->switchBg->Get<Image>()->SetAlpha(isDark ? 1 : 0);
}

// ---- messages

void MessageBoxUI::InitializeComponent() {
    msg = Get("msg");
    msgTxt = Get<Text>("msgTxt");
}

void MessageBoxUI::OnCreate() {
    msg->SetActive(false);
    MsgDispatcher::AddEventListener(GlobalEventType::ShowMsg, Bind<&MessageBoxUI::OnMessage>(this));
}

// There is one widget and no queue, so a message that comes while another is shown replaces its
// text.
void MessageBoxUI::OnMessage(const Args* args) {
    CLog::Log(args->Get<std::string>());
    msg->SetActive(true);
    msgTxt->SetWords(args->Get<std::string>());
    msg->Get<Animation>()->Play("msgBox");
}

void ShowMessage(std::string_view textKey) {
    MsgDispatcher::SendMessage(GlobalEventType::ShowMsg, LangModule::Get(textKey));
}

// ---- coins

void FlyGoldUI::OnCreate() {
    MsgDispatcher::AddEventListener(GlobalEventType::FlyGold, Bind<&FlyGoldUI::OnFlyGold>(this));
}

void FlyGoldUI::FinishFlights() {
    FlyGoldUI* screen = UIModule::GetUI<FlyGoldUI>();
    const auto flies = [](const Ref<Object>& coin) { return coin->IsActive(); };
    // Returns before the sound if no coin is flying, so that taps which end nothing stay silent.
    if (!screen || std::ranges::none_of(screen->coins, flies)) return;
    for (const Ref<Object>& coin : screen->coins) {
        // A tween left running would go on moving the coin after TakeCoin has handed it out again.
        StopTweensOf(*coin.Get());
        coin->SetActive(false);
    }
    Sounds::Play(Sound::CoinLanded);
}

/// Reuses a coin that isn't flying, or creates another one.
Object& FlyGoldUI::TakeCoin() {
    // The pool grows to the largest number of coins in flight at once: two overlapping bursts of
    // 20 need up to 40.
    const auto free = std::ranges::find_if(coins, [](const Ref<Object>& coin) { return !coin->IsActive(); });
    Object& coin = free != coins.end() ? *free->Get() : *coins.emplace_back(&model->Copy(model->Parent())).Get();
    coin.SetActive(true);
    return coin;
}

void FlyGoldUI::OnFlyGold(const Args* args) {
    constexpr int count = 20, spread = 150;  // hundredths of a world unit
    constexpr float seconds = 1;
    const Vec3 from = args->Get<Vec3>(0), to = args->Get<Vec3>(1);
    for (int i = 0; i < count; ++i) {
        Object& coin = TakeCoin();
        // Scaled by .01 below, this scatters the starting points by up to 1.5 world units on both
        // axes.
        const Vec3 aside(RandomHelper::Random(-spread, spread), RandomHelper::Random(-spread, spread), 0);
        coin.transform.SetWorldPosition(from + aside * .01f);
        // Coins set off 0.01 s apart: the last of the 20 leaves after 0.19 s and lands after 1.19
        // s.
        const Tween flight = MoveInWorldTo(coin, to, seconds).After(std::min(.01f * float(i), .3f)).OnRealTime();
        flight.Then(Delegate<void()>(&coin, [&coin, i] {
            coin.SetActive(false);
            // Coin 0 leaves first and lands first. If the others played the sound too, 20 of them
            // would overlap within 0.2 s.
            if (i == 0) Sounds::Play(Sound::CoinLanded);
        }));
    }
    Sounds::Play(Sound::Coins);
}

void FlyGold(const Ref<Object>& from, const Ref<Object>& to) {
    if (!from || !to) return;
    // The positions are read now, so the coins head for where `to` is at this moment, even if it
    // moves later.
    MsgDispatcher::SendMessage(GlobalEventType::FlyGold, from->transform.WorldPosition(),
                               to->transform.WorldPosition());
}

}  // namespace parking
