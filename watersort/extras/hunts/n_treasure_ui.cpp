/*
 * Shows the hunt with three boxes in two screens, which keep no progress themselves but read and
 * change the controller. The first announces the hunt and starts it. The second lets the player
 * select a closed box and hands over to GiftGetUI to open it, then redraws itself when that screen
 * closes. Closing the second screen lets the controller end a finished hunt.
 */
#include "watersort/extras/hunts/n_treasure_ui.h"

#include "common/base/utility_ways.h"
#include "common/widgets/banner.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/presents/gift_get_ui.h"

#include <fmt/format.h>

namespace watersort {

namespace {
// Needs the hunt to have been added to the factory.
NTreasureLevelCtrl& Boxes() { return *NTreasureLevelCtrl::Current(); }
}  // namespace

// ---- the announcement

void NTreasureBoxFindUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    Get<Text>("texTime")->SetWords(GetMinSecStr_H(Boxes().CurInitTimeCount(), true));
}

void NTreasureBoxFindUI::OpenLater() {
    constexpr float growing = .3f;
    // From() turns the tween round: the box grows from 0 to its normal size.
    ScaleTo(*Get("imgBoxTip").Get(), 0, growing).From().Eased(Ease::OutBack);
    AddClick(Get<Button>("btnFindKey"), Bind<&NTreasureBoxFindUI::OnFindKeyClick>(this));
    // In a quick pass test the hunt starts without a press.
    if (AdjustToolMono::Instance().IsQuickPassTest()) OnFindKeyClick();
}

void NTreasureBoxFindUI::OnFindKeyClick() {
    // The hunt must be active before the home entries are refreshed, or its button would stay
    // hidden.
    Boxes().StartActivity();
    CloseSelf();
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) home->entries.Refresh();
}

// ---- the boxes

Ref<Animation> OpenNTreasurePopUI::BoxAnimation(int box) const {
    return Get<Animation>(fmt::format("btnBox{:02}", box + 1));
}

void OpenNTreasurePopUI::Refresh() {
    NTreasureLevelCtrl& hunt = Boxes();
    // The loop runs backwards because SelectBox() ignores open boxes. With box 0 open it selects
    // 2, then 1, and stays at 1.
    for (int box = NTreasureLevelCtrl::boxes - 1; box >= 0; --box) {
        const bool isOpen = hunt.IsBoxOpen(box);
        Get<Image>(fmt::format("imgBox{:02}Close", box + 1))->SetEnabled(!isOpen);
        Get<Image>(fmt::format("imgBox{:02}Open", box + 1))->SetAlpha(isOpen ? 1 : 0);
        BoxAnimation(box)->Stop();
        hunt.SelectBox(box);  // ends with the first closed box
    }
    // With all boxes open, the selection is left over from before and points to an open box, so
    // nothing may move.
    if (!hunt.ActivityIsSucOver()) BoxAnimation(hunt.SelectedBox())->Play();
    const std::string keys = fmt::format("{}/{}", hunt.HaveKeyNum(), hunt.GetCurNeedKeyNum());
    // Shows for example "2/3" while a box is left. Afterwards the price is 0, so only the number
    // of keys is shown.
    Get<Text>("texKeyNum")->SetWords(hunt.ActivityIsSucOver() ? std::to_string(hunt.HaveKeyNum()) : keys);
    // The same button opens a box or, without enough keys, closes the screen; OnOpenClick() makes
    // the same choice.
    Get<Text>("texOperaBtn")->SetWords(LangModule::Get(hunt.IsCanOpenBox() ? "NTreasure_OpenBoxBtn" : "Treasure_Ok"));
    Get<Text>("texTip")->SetWords(
        LangModule::Get(hunt.ActivityIsSucOver() ? "NTreasure_OpenBoxDec02" : "NTreasure_OpenBoxDec01"));
}

void OpenNTreasurePopUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&OpenNTreasurePopUI::CloseSelf>(this));
    AddClick(Get<Button>("btnOpen"), Bind<&OpenNTreasurePopUI::OnOpenClick>(this));
    for (int box = 0; box < NTreasureLevelCtrl::boxes; ++box)
        AddClick(Get<Button>(fmt::format("btnBox{:02}", box + 1)), Bind<&OpenNTreasurePopUI::OnBoxClick>(this), box);
}

void OpenNTreasurePopUI::OnBoxClick(int box) {
    NTreasureLevelCtrl& hunt = Boxes();
    // A press on the selected box is ignored too, so its animation does not start over.
    if (hunt.IsBoxOpen(box) || box == hunt.SelectedBox()) return;
    BoxAnimation(hunt.SelectedBox())->Stop();
    hunt.SelectBox(box);
    BoxAnimation(box)->Play();
}

void OpenNTreasurePopUI::OnOpenClick() {
    if (!Boxes().IsCanOpenBox()) return CloseSelf();
    // The boxes are hidden while GiftGetUI is above them, and its CloseAction brings them back.
    // The selection has to stay as it is meanwhile, since TakeGift() opens the selected box.
    obj->SetActive(false);
    UIModule::Show<GiftGetUI>(GiftGetType::TreaseBoxLevel).CloseAction =
        Bind<&OpenNTreasurePopUI::ShowBoxesAgain>(this);
}

void OpenNTreasurePopUI::ShowBoxesAgain() {
    // Redrawn before the content grows back in, so that it appears with the current boxes and
    // keys.
    Refresh();
    constexpr bool stopsWithTheGame = false;
    UtilityWays::UI_scaleShow(*obj.Get(), {}, stopsWithTheGame);
}

/// Ends the hunt if all boxes are open or the time is up.
void OpenNTreasurePopUI::CloseBefore() { Boxes().CheckStartActivityLevel(); }

}  // namespace watersort
