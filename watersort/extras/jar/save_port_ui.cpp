/*
 * Shows how full the coin jar is and connects its buttons to videos. A video's result goes to
 * JarVideos, which changes the jar and then calls back into this screen to redraw the jar or let
 * coins fly. Closing the screen stops the effect and refreshes the coin numbers elsewhere.
 */
#include "watersort/extras/jar/save_port_ui.h"

#include "common/widgets/banner.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/jar/jar_videos.h"
#include "watersort/global_event_type.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/jar/save_port.h"

namespace watersort {

void SavePortUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    // Built only here because it needs objects of the scene. FlyCoins() uses it without a test, so
    // this must come before the delegates are set.
    coinFly.emplace(*Get("objFlyCoins").Get(), *Get("imgCoin").Get(), Bind<&SavePortUI::ShowCoins>(this));
    JarVideos& videos = JarVideos::Instance();
    // These are assigned and not added, so a screen that is created later takes the calls over
    // from an earlier one.
    videos.onToppedUp = Bind<&SavePortUI::RefreshFillShow>(this);
    videos.onEmptied = Bind<&SavePortUI::FlyCoins>(this);
}

void SavePortUI::Refresh() {
    Get<Text>("texAddCoinNum")->SetWords("+" + std::to_string(Setting().AddSavePortByAD));
    RefreshFillShow();
    ShowCoins();
}

void SavePortUI::AfterOpenAnim() {
    JarVideos& videos = JarVideos::Instance();
    AddClick(Get<Button>("btnExit"), Bind<&SavePortUI::CloseSelf>(this));
    Get<UIVideoBtn>("btnAddCoinAD")->playCallbacks.Add(Bind<&JarVideos::OnTopUp>(&videos));
    // Both buttons empty the jar in the same way, whether it is full or not.
    for (const std::string_view button : {"btnBuyOpenAD", "btnBuyFillAD"})
        Get<UIVideoBtn>(button)->playCallbacks.Add(Bind<&JarVideos::OnEmpty>(&videos));
}

void SavePortUI::CloseBefore() {
    // Does nothing if no effect is running, so it needs no test here.
    ShowSparkles(false);
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) home->entries.RefreshSavePortCoinShow();
}

// ---- contents

void SavePortUI::RefreshFillShow() {
    const int coins = SavePort::CurSavePortCoinNum();
    const bool isFull = SavePort::SavePortIsFill();
    Get<Text>("texSavePortCoinNum")->SetWords(std::to_string(coins));
    Get<Text>("texTip")->SetWords(
        isFull ? LangModule::Get("SavePortUI_Fill")
               : LangModule::GetFormat("SavePortUI_NoFill", {std::to_string(Setting().savePortFillV)}));
    SetSprite(Get<Image>("imgPig"), SavePort::Picture());
    for (const std::string_view full : {"objFill", "objFillFlag"}) Get(full)->SetActive(isFull);
    for (const std::string_view filling : {"objNoFill", "objAddCoinAD"}) Get(filling)->SetActive(!isFull);
    // Shown only while there is nothing in the jar to take out.
    Get("btnNoBuyOpenAD")->SetActive(coins == 0);
    ShowSparkles(isFull);
}

void SavePortUI::ShowSparkles(bool isFull) {
    constexpr int effect = 1005;
    // Refreshing must not start a second effect or close one that isn't there. With a full jar and
    // a running effect both sides are true, and nothing happens. On closing, the ID goes back to 0
    // so that the effect can start again later.
    if (isFull == (sparkles != 0)) return;
    if (isFull)
        sparkles = EffectModule::Show(effect, *Get("imgPig").Get());
    else
        EffectModule::Close(std::exchange(sparkles, 0));
}

void SavePortUI::ShowCoins() { Get<Text>("texCoinNum")->SetWords(std::to_string(Purse::CurCoinNum())); }

void SavePortUI::FlyCoins() {
    AudioCtrl::PlayAudio(AudioDefine::coinsSound);
    // The jar is redrawn at once, but the player's coin number isn't touched here: ShowCoins() was
    // handed to coinFly for that.
    RefreshFillShow();
    coinFly->StartFlyCoin();
}

}  // namespace watersort
