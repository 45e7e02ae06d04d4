/*
 * Runs the menu and the widgets in front of it. On its start, CollectionMenu applies the language,
 * chooses between the two views, places the parts for the test group, and then binds the buttons
 * and animates the garden. CollectionMenuUI works independently of it and opens the settings and
 * the health notice. Both find their widgets by object name and use the found object at once, so
 * the template must contain each object that is named here.
 */
#include "common/menu/collection_menu.h"

#include "common/menu/channel_difference.h"
#include "common/menu/setting_panel.h"
#include "common/spare/lang_switcher.h"
#include "engine/motion/tween.h"
#include "engine/sound/mixer.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/clicks.h"
#include "framework/settings/global_data.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/i_anti_addiction.h"
#include "sdk/services/sdk_extension.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <algorithm>

namespace common {

// ---- the garden

void CollectionMenu::Started() {
    CLog::Log(fmt::format("设置多语言：{}", ToName(LangModule::LangType())));
    ShowLange(LangModule::LangType());
    const bool hasMore = AppUserManager::Instance().IsShowGameCollection();
    CLog::Log(fmt::format("是否显示多玩法在线配置:{}", hasMore ? "True" : "False"));
    ShowGameCollection(hasMore);
    // A negative group counts as group A. This also keeps the letter that ShowChannelDifferences()
    // logs from falling below 'A'.
    if (isOpenABTest) ShowChannelDifferences(std::max(ABTestRunTime::SetAB(), 0));
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, Delegate<void(const Args*)>(this, OnButton));
    BindButtons();
    ComeIn();
    SDKToolManager::Instance().EngineGameStart_Override();
    CLog::Log("返回多玩法主页");
    GameFrameEntry::EnterHomeUI();
}

void CollectionMenu::ComeIn() {
    constexpr float nearness = 1.15f, seconds = .7f;
    ScaleTo(object, nearness, seconds).Eased(Ease::OutCubic).From();
    TransitionAnima::Instance().Show();
}

// Exactly one of the two views is active afterwards, whatever was active before.
void CollectionMenu::ShowGameCollection(bool show) {
    object.FindBelow("MoreGame")->SetActive(show);
    object.FindBelow("SingleGame")->SetActive(!show);
}

void CollectionMenu::ShowLange(ELangType type) {
    for (LangSwitcher* each : object.GetAll<LangSwitcher>()) each->Switcher(type);
}

void CollectionMenu::ShowChannelDifferences(ChannelID channel) {
    CLog::Log(fmt::format("当前渠道为：{}", char('A' + channel)));
    // Two switches have to be on: the menu's own isOpenABTest, which Started() checks, and that of
    // the part.
    for (ChannelDifference* each : object.GetAll<ChannelDifference>())
        if (each->isOpenABTest) each->Show(channel);
}

void CollectionMenu::OnButton(const Args*) {
    constexpr float loudness = .5f;  // as in the games
    Mixer& mixer = Mixer::Instance();
    // At volume 0 the sound isn't even loaded. Otherwise the player's setting scales the base
    // loudness: a setting of .8 plays at .4.
    if (const float volume = GlobalData::SoundGameVolume.Get(); volume > 0)
        mixer.Play(mixer.Load("sound/button"), {.volume = loudness * volume});
}

void CollectionMenu::BindButtons() {
    struct Offer {
        std::string_view button;
        SDKOpenFunction function;
    };
    constexpr Offer offers[] = {
        {"btnArticle", SDKOpenFunction::ShowGameBanHao},    {"btnPivacy", SDKOpenFunction::ShowPolicy},
        {"btnUserDeal", SDKOpenFunction::ShowUserProtocol}, {"btnShare", SDKOpenFunction::ShowShare},
        {"btnFeedback", SDKOpenFunction::ShowFeedback},     {"btnGDPR", SDKOpenFunction::GDPRUser},
    };
    // The result is dereferenced below, so each named object must also have a Button.
    const auto button = [this](std::string_view name) { return object.FindBelow(name)->Get<Button>(); };
    // The user agreement and share buttons get an action of their own here, in addition to the
    // platform function that the loop binds to them.
    button("btnUserDeal")->clicked.Add(Delegate<void()>(this, AcceptProtocol));
    AddClick(Ref(button("btnShare")), Bind<&CollectionMenu::ShareApp>(this));
    for (const Offer& offer : offers) SDKExtension::BindFunctionBtn(offer.function, *button(offer.button));
}

void CollectionMenu::AcceptProtocol() { GlobalData::ClickUserProtocol.Set(1); }

void CollectionMenu::ShareApp() { AppUserManager::Instance().ShowShareApp(0, LangModule::Get("Share_Title"), ""); }

// ---- the overlay

void CollectionMenuUI::Started() {
    const Ref<Button> btnSetting = object.FindBelow("btnSetting")->Get<Button>();
    AddClick(btnSetting, Bind<&CollectionMenuUI::ShowSettings>(this));
    // Without any row the panel would open empty, so its button is hidden.
    btnSetting->object.SetActive(SettingUI::HasRows());
    if (isShowAntiAddiction) ShowAntiAddiction();
}

void CollectionMenuUI::ShowSettings() { object.FindBelow("objSettingUI")->SetActive(true); }

void CollectionMenuUI::ShowAntiAddiction() {
    constexpr float offset = -13;
    auto* notice = object.FindBelow("antiAddiction")->Get<IAntiAddiction>();
    // The object must exist, but it may lack the component; then no notice is shown.
    if (!notice) return;
    notice->InitAntiAddiction(object, object.transform.Rect(), false, offset);
    notice->ShowAntiAddiction("#FFFFFF", "");
}

// Closes the notice without looking at isShowAntiAddiction, so it is also closed if other code has
// shown it.
void CollectionMenuUI::Disabled() {
    if (auto* notice = object.FindBelow("antiAddiction")->Get<IAntiAddiction>()) notice->CloseAntiAddiction();
}

}  // namespace common
