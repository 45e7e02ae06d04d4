/*
 * Drives the hunt's button on the home screen. When the home screen opens after a won level, a
 * copy of the level's key flies to the button, and the button starts to hop afterwards if a box
 * can be opened. Without a new key it hops at once.
 */
#include "watersort/extras/hunts/hunt_entry.h"

#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/extras/hunts/hunt.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"

namespace watersort {

bool HuntEntry::IsShown() {
    const Hunt* hunt = Hunt::Current();
    return hunt && hunt->IsInActivity();
}

// Needs a current hunt; IsShown() tells whether there is one.
std::string HuntEntry::Words() { return GetMinSecStr_H(Hunt::Current()->CurTimeCount(), true); }

void HuntEntry::OnHomeOpened(Object& button) {
    hopping = button.Get<Animation>();
    const Hunt* hunt = Hunt::Current();
    if (!hunt) return;
    const HomeMenuUICtrl& home = HomeMenuUICtrl::Instance();
    const bool hasWonKey = home.isPassLevelBack && hunt->HaveKeyNum() > 0;
    // The exchange stores the new level and compares the old one, so each level's key flies once.
    // With keyLevel 20 and level 21 the key flies; on the next opening 21 meets 21 and it does
    // not.
    if (hasWonKey && std::exchange(keyLevel, home.shownMaxLevel) != home.shownMaxLevel)
        tasks.Run(&HuntEntry::FlyKey, this, Ref<Object>(&button));
    else if (hunt->IsCanOpenBox())
        hopping->Play();
}

Task<> HuntEntry::FlyKey(Ref<Object> button) {
    const Ref<HomeMenuUI> home = UIModule::GetUI<HomeMenuUI>();
    // The wait also ends if the home screen goes away, so `home` is checked again below.
    co_await Until([&] { return !home || home->IsReady(); });
    const HomeLevelItem* won = home ? home->path.ItemOf(HomeMenuUICtrl::Instance().shownMaxLevel) : nullptr;
    if (!won || !button) co_return;
    const float seconds = ToSeconds(Setting().HomeMenu_KeyFlyT);
    const Ref<Object> key = &won->Get("imgNTreasureKey")->Copy(button.Get());
    key->transform.SetWorldPosition(won->RectTrans()->transform.WorldPosition());
    key->Get<Image>()->SetAlpha(1);
    MoveLocalTo(*key.Get(), Vec3(0), seconds).Eased(Ease::InOutCubic);
    co_await RealSeconds(seconds);
    // The key may have been destroyed during the flight.
    if (!key) co_return;
    key->Destroy();
    if (Hunt::Current()->IsCanOpenBox()) hopping->Play();
}

void HuntEntry::OnPressed() {
    hopping->Stop();
    Hunt::Current()->ShowGoal();
}

}  // namespace watersort
