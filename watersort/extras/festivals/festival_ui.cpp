/*
 * Draws the three screens of a festival: its main screen, its announcement and the result of a won
 * level. They keep no progress themselves, but ask the festival from Shown() each time and change
 * it through its methods. Taking a gift goes to the festival, which calls back through
 * onGiftTaken, and only then does the main screen refresh. Tasks started on opening load the gift
 * cards and watch the clock.
 */
#include "watersort/extras/festivals/festival_ui.h"

#include "common/tables/table.h"
#include "common/widgets/banner.h"
#include "common/widgets/mid_layout.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/days.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/skins/skin_names.h"

#include <fmt/format.h>

namespace watersort {

// ---- the festival

void FestivalUI::OnCreate() { Banner::Instance().ShowWith(sceneObject); }

void FestivalUI::Refresh() {
    Get<Text>("texData")->SetWords(Shown().Dates());
    ShowLevel(true, "texCupDec", "btnChallengCup", {"imgGetCupFlag", "btnAlreadyGetCup"});
    ShowLevel(false, "texBgDec", "btnChallengBg", {"imgGetBgFlag", "btnAlreadyGetBg"});
    RefreshGetShow();
}

// The play button and the marks in `won` exclude each other: a won level can't be started again
// from this screen.
void FestivalUI::ShowLevel(bool cupLevel, std::string_view line, std::string_view play,
                           std::initializer_list<std::string_view> won) const {
    const Festival& festival = Shown();
    Get<Text>(line)->SetWords(fmt::format("{}<color=\"{}\">{}</color>", LangModule::Get("NewYearActi_Title03"),
                                          InkOfNames(), festival.SkinName(cupLevel)));
    Get(play)->SetActive(!festival.IsWon(cupLevel));
    for (const std::string_view mark : won) Get(mark)->SetActive(festival.IsWon(cupLevel));
}

void FestivalUI::OpenLater() {
    Festival& festival = Shown();
    GameReports::ReportAcitivityEnter(festival.kind.activity);
    AddClick(Get("imgMask"), Bind<&FestivalUI::CloseSelf>(this));
    AddClick(Get<Button>("btnClose"), Bind<&FestivalUI::CloseSelf>(this));
    AddClick(Get<Button>("btnGet"), Bind<&FestivalUI::OnGetClick>(this));
    AddClick(Get<Button>("btnChallengCup"), Bind<&FestivalUI::OnPlayClick>(this), true);
    AddClick(Get<Button>("btnChallengBg"), Bind<&FestivalUI::OnPlayClick>(this), false);
    // Goes straight to the festival, which ignores videos that weren't watched. The screen hears
    // of the gift through onGiftTaken, as with the plain button.
    Get<UIVideoBtn>("btnGetDouAD")->playCallbacks.Add(Bind<&Festival::OnDoubleVideo>(&festival));
    // Assigned rather than added, so the festival has one listener at a time, the screen opened
    // last.
    festival.onGiftTaken = Bind<&FestivalUI::RefreshGetShow>(this);
    tasks.Run(&FestivalUI::LoadRewardItems, this);
    tasks.Run(&FestivalUI::WaitForTomorrow, this);
}

Task<> FestivalUI::LoadRewardItems() {
    const Ref<Object> row = Get("objRewardLoadCards");
    // The cards load one after another, which keeps them in the order of the gifts. `visit` also
    // advances when a card fails to load, so the following cards still show their own gift.
    for (int visit = 0; visit < int(Shown().Gifts().size()); ++visit) {
        Owned<SpecialFRewardItem> item(new SpecialFRewardItem());
        if (!co_await item->Spawn("ui/MainMenu/items/SpecialFRewardItem", row)) continue;
        item->SetData(Shown(), visit);
        rewardItems.push_back(std::move(item));
        // Repeated for each card, so the row is arranged properly while others are still loading.
        row->Get<MidLayoutMono>()->ResetLayOut();
    }
}

/// Offers the next gift as soon as a new day begins. A gift that was offered on the last day can still be taken later.
Task<> FestivalUI::WaitForTomorrow() {
    // std::exchange stores the current day on every pass and returns the one before. The two
    // differ only on the first pass after midnight, so the screen refreshes once per day and not
    // every second.
    for (Day seen = Today();; co_await RealSeconds(1))
        if (std::exchange(seen, Today()) != Today() && Shown().CheckIsCanGetLoadReward()) RefreshGetShow();
}

void FestivalUI::RefreshGetShow() {
    const Festival& festival = Shown();
    // False for three reasons: today's gift is taken, all gifts are taken, or the festival no
    // longer runs. The text below tells only the second one apart.
    const bool canTake = festival.CheckIsCanGetLoadReward();
    const bool hasAll = festival.LoadGetRewardNum() >= int(festival.Gifts().size());
    Get("btnGet")->SetActive(canTake);
    Get("objGetDouAD")->SetActive(canTake);
    Get("objAlreadyGet")->SetActive(!canTake);
    Get<Text>("texAlreadyTip")->SetWords(LangModule::Get(hasAll ? "AlreadyGetAll" : "NewYearActi_Tip"));
    // Covers the cards loaded so far. This can run while LoadRewardItems() is still adding others.
    for (const auto& item : rewardItems) item->RefreshGetState();
}

void FestivalUI::OnGetClick() {
    AudioCtrl::PlayAudio(AudioDefine::coinsSound);
    constexpr bool isDoubled = false;
    // No refresh is needed here, because the festival calls RefreshGetShow() through onGiftTaken
    // if it gives something.
    Shown().GetCurLoadReward(isDoubled);
}

void FestivalUI::OnPlayClick(bool cupLevel) {
    UIModule::CloseAll();
    Shown().Play(cupLevel);
}

// ---- the announcement

void FestivalNoticeUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    // Counts as seen on opening, even if the player came by the home button. CheckModelUnlock()
    // then no longer queues the announcement.
    Shown().NoteNotice();
    GameReports::ReportActivityWarmUp(Shown().kind.activity);
    tasks.Run(&FestivalNoticeUI::ShowTime, this);
}

/// Shows the time left, and closes the screen when the festival begins.
Task<> FestivalNoticeUI::ShowTime() {
    // The phase is tested before the first wait, so a screen opened too late closes at once. It
    // also closes if the festival is switched off meanwhile.
    for (; Shown().CurPhase() == Festival::Phase::Announced; co_await RealSeconds(1))
        Get<Text>("TEX_tiemDown")->SetWords(GetMinSecStr_H(Shown().NoticeTime(), true));
    CloseSelf();
}

void FestivalNoticeUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnGood"), Bind<&FestivalNoticeUI::CloseSelf>(this));
    AddClick(Get("imgMask"), Bind<&FestivalNoticeUI::CloseSelf>(this));
}

// ---- a level is won

void FestivalWonUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    AudioCtrl::PlayAudio(AudioDefine::unlockSound);
    GameReports::ReportLevelSucceed();
    // The level's view may be gone already, and the win must count without it.
    if (const MainFunUI* level = MainFunUICtrl::Instance().View()) level->PlayEndShow();
    // The skin is given as the screen opens, not on the button, so the player has it however the
    // screen is left.
    const int skin = Shown().TakeSkin();
    // An ID that isn't in the table, such as 0 from incomplete settings, leaves the picture as it
    // is.
    if (const NewSkinConfig* row = TableOf<NewSkinConfig>().Find(skin))
        SetTexturesSprite(Get<Image>("imgSkinIcon"), IconPath(row->skinType, row->resIndex), true);
}

void FestivalWonUI::OpenLater() {
    constexpr float growing = .3f;
    // From() reverses the tween: the icon starts at scale 0 and grows to its normal size, slightly
    // overshooting because of OutBack.
    ScaleTo(*Get("imgIconCanvas").Get(), 0, growing).From().Eased(Ease::OutBack);
    AddClick(Get<Button>("btnGet"), Bind<&FestivalWonUI::OnGetClick>(this));
}

// Only leaves the level, since the reward was already given in OnCreate().
void FestivalWonUI::OnGetClick() { Shown().ExitModel(LevelExit::Home, false); }

}  // namespace watersort
