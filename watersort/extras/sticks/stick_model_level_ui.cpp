/*
 * Shows the levels on a track that can be moved, with a fixed set of items that take on whichever
 * numbers are near the middle. OpenLater sets the track's limit, creates the items and then shows
 * the selected level. After that, the track's `moved` event places the items, and `rested` updates
 * the button that leads to the newest level. Selection and progress stay in StickLevelControl,
 * which the screen asks anew each time.
 */
#include "watersort/extras/sticks/stick_model_level_ui.h"

#include "engine/scene/template.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/level/guides/force_guide.h"

#include <cmath>

namespace watersort {

namespace {
StickLevelControl& Mode() { return StickLevelControl::Instance(); }
}  // namespace

void StickModelLevelUI::InitializeComponent() {
    track = Get<CircleListMono>("objMiddle");
    objDown = Get("objDown");
    objStickTipGuide = Get("objStickTipGuide");
    btnStart = Get<Button>("btnStart");
    btnGoto = Get<Button>("btnGoto");
}

void StickModelLevelUI::OnCreate() {
    AudioCtrl::PlayBgAudio();
    HomeMenuUICtrl::Instance().wonCoins.reset();  // the counter at home already includes them
    AddClick(btnStart, Bind<&StickModelLevelUI::Start>(this));
    AddClick(Get<Button>("btnBack"), Bind<&StickModelLevelUI::GoBack>(this));
    AddClick(btnGoto, Bind<&StickModelLevelUI::GotoCurLevel>(this));
    track->moved.Add(Bind<&StickModelLevelUI::PlaceItems>(this));
    track->rested.Add(Bind<&StickModelLevelUI::RefreshBtnGoto>(this));
}

void StickModelLevelUI::Refresh() { FitTrack(); }

/// The track reaches from the bar with the buttons to beyond the upper edge of the screen.
void StickModelLevelUI::FitTrack() {
    constexpr float beyond = 300;
    // The upper edge of the bar. At a position of 50 and a height of 200 it is 250, and a screen
    // of 1920 gives a track of 1920 + 300 - 250 = 1970.
    const float bar = objDown->transform.AnchoredPosition().y + objDown->transform.Height();
    track->transform.SetHeight(UtilityHelper::UIScreenHeight() + beyond - bar);
}

void StickModelLevelUI::OpenLater() {
    const int selected = Mode().CurSelectLevelIndex();
    // TakeLevelUp clears its flag, so it is asked only when the argument allows the roll. Opened
    // with false, the screen leaves the flag set.
    const bool hasRisen = GetArg<bool>(0) && Mode().TakeLevelUp();
    // Lets some locked levels come into view: with 12 reached and a setting of 5, the track ends
    // at 17.
    track->most = Mode().CurMaxLevelIndex() + Setting().TopShowLevelNum;
    // The middle and the places to both sides, so 9 items for 4 places. PlaceItems relies on the
    // odd count: with an even one, its first and last level would share an item.
    for (int count = 2 * track->PlacesToEachSide() + 1; count > 0; --count) {
        Owned<StickLevelItem> item(new StickLevelItem());
        item->BindObject(Template::Get("ui/MainMenu/items/StickLevelItem").Instantiate(&track->object));
        // The lambda copies the plain pointer, because the owner `item` is moved into the list on
        // the next line. The pointer holds until CloseBefore clears the list.
        AddClick(item->sceneObject, Delegate<void()>(this, [this, item = item.get()] { Choose(item); }));
        items.push_back(std::move(item));
    }
    // The items must exist by now, as PlaceItems divides by their number. A win has already
    // selected the next level, so after winning 5 the track starts at 5 and rolls to 6.
    track->Show(float(hasRisen ? selected - 1 : selected));
    if (hasRisen) track->Goto(selected);
    RefreshBtnGoto();
    if (Mode().IsGuiding()) ShowGuide();
}

void StickModelLevelUI::CloseBefore() {
    HideGuide();
    for (const auto& item : items) item->Dispose();
    items.clear();
}

// ---- the items on the track

/// An item that leaves the track on one side is reused on the other, with the next number.
void StickModelLevelUI::PlaceItems() {
    // The numbers follow the rounded middle and the places the exact one, so items glide between
    // steps: at 10.4, level 10 stands at PointAt(-.4).
    const int count = int(items.size()), middle = int(std::lround(track->Middle()));
    for (int offset = -(count / 2); offset <= count / 2; ++offset) {
        const int level = middle + offset;
        // A level keeps its item while it is in range. With 9 items, moving from 10 to 11 changes
        // only item 6, from level 6 to 15. Adding count handles negative numbers, for which % is
        // negative: -1 gives item 8.
        StickLevelItem& item = *items[size_t((level % count + count) % count)];
        item.ShowLevel(level);
        item.SetPos(track->PointAt(float(level) - track->Middle()));
    }
}

void StickModelLevelUI::RefreshSelection() const {
    for (const auto& item : items) item->RefreshSelectState();
}

/// Shows the button that leads to the newest level while that level is out of sight.
void StickModelLevelUI::RefreshBtnGoto() {
    const float away = std::abs(float(Mode().CurMaxLevelIndex()) - track->Middle());
    // With 4 places to each side, the button appears once the newest level is more than 2 away
    // from the middle.
    btnGoto->object.SetActive(away > float(track->PlacesToEachSide() - 2));
}

void StickModelLevelUI::Choose(StickLevelItem* item) {
    // Without this check, Select would clamp the number, and a press on a locked level would
    // select the highest one instead.
    if (item->LevelIndex() > Mode().CurMaxLevelIndex()) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    Mode().Select(item->LevelIndex());
    RefreshSelection();
}

void StickModelLevelUI::GotoCurLevel() {
    Mode().Select(Mode().CurMaxLevelIndex());
    RefreshSelection();
    // Hidden at once, as `rested` would update it only when the track has stopped.
    btnGoto->object.SetActive(false);
    track->Goto(Mode().CurMaxLevelIndex());
}

// ---- the first visit

void StickModelLevelUI::ShowGuide() {
    constexpr float highest = 165, lowest = 135, seconds = .6f;
    constexpr Vec2 hand{150, 40};
    ForceGuideCtrl::Instance().Show(btnStart->object, {.size = btnStart->transform.Size(), .maskAphaV = 0},
                                    Bind<&StickModelLevelUI::HideGuide>(this));
    ForceGuideCtrl::Instance().SetHandRectPos(hand);
    objStickTipGuide->SetActive(true);
    objStickTipGuide->transform.SetAnchoredPosition({0, highest});
    bobbing = MoveYTo(*objStickTipGuide.Get(), lowest, seconds).Eased(Ease::Linear).Yoyo();
}

void StickModelLevelUI::HideGuide() {
    // Called by the guide and by CloseBefore, even if no guide was shown. The active bubble serves
    // as the flag, so a second call does nothing.
    if (!objStickTipGuide->IsActive()) return;
    KillTween(bobbing);
    objStickTipGuide->SetActive(false);
    ForceGuideCtrl::Instance().CloseForceGuideUI();
}

// ---- leaving the screen

void StickModelLevelUI::Start() {
    // Needs no number: Choose and GotoCurLevel have stored the selection in the mode, which reads
    // it in GetModelLevelConfig.
    Mode().EnterModel();
    CloseSelf();
}

void StickModelLevelUI::GoBack() {
    UIModule::Show<HomeMenuUI>(false, PageType::HomePage);
    CloseSelf();
}

}  // namespace watersort
