/*
 * Lets the player pick a level of the last drops and start it. The selection lives in
 * EndgameLevelControl, not here: OnCreate has it preset, a click on a row changes it, and both the
 * rows and the buttons below are redrawn from it. Rows are loaded in a task over several frames.
 * The free button and a watched video both end in Start.
 */
#include "watersort/extras/drops/endgame_select_ui.h"

#include "common/widgets/banner.h"
#include "common/widgets/grid_layout.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/extras/drops/endgame_level_control.h"

#include <algorithm>

namespace watersort {

namespace {
EndgameLevelControl& Drops() { return EndgameLevelControl::Instance(); }
}  // namespace

void EndgameSelectUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    // Must come before RefreshSelect, which reads the selection; the rows and the scrolling rely
    // on it later.
    Drops().SelectNext();
    RefreshSelect();
}

void EndgameSelectUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&EndgameSelectUI::CloseSelf>(this));
    AddClick(Get<Button>("btnStart"), Bind<&EndgameSelectUI::Start>(this));
    Get<UIVideoBtn>("btnStartAD")->playCallbacks.Add(Bind<&EndgameSelectUI::OnVideo>(this));
    tasks.Run(&EndgameSelectUI::LoadLevels, this);
    if (Drops().IsGuided()) StartGuide();
}

// ---- the levels

Task<> EndgameSelectUI::LoadLevels() {
    constexpr int perFrame = 4;
    const Ref<GridLayout_M> grid = Get<GridLayout_M>("Content");
    for (const auto& [level, config] : Drops().Levels()) {
        Owned<EndgameLevelItem> row(new EndgameLevelItem());
        if (!co_await row->Spawn("ui/MainMenu/items/EndgameLevelItem", &grid->object)) co_return;
        row->onClick = Bind<&EndgameSelectUI::Select>(this);
        row->SetData(level);
        rows.push_back(std::move(row));
        grid->RefreshChildsLayout();  // the next row may only be created in a later frame
        // Pauses after rows 4, 8, 12 and so on, which spreads the work of a long list over several
        // frames.
        if (rows.size() % perFrame == 0) co_await EndOfFrame();
    }
    // Scrolling has to wait for the last row, since it depends on the full height of the list.
    ScrollToSelected();
}

/// Scrolls the row of the selected level to the upper edge, or as far as the list goes. Rows that are visible at the
/// start of the list need no scrolling.
void EndgameSelectUI::ScrollToSelected() const {
    const Ref<GridLayout_M> grid = Get<GridLayout_M>("Content");
    Transform& list = grid->transform;
    const float window = grid->object.Parent()->transform.Height(), rowHeight = grid->perItemH + grid->itemGapH;
    // Counts the full grid rows above the level, with levels numbered from 1 without gaps: with 3
    // per row, level 8 has 7 / 3 = 2 above it.
    const int above = (Drops().CurSelectLevelIndex() - 1) / int(grid->itemRowNum);
    const bool isVisible = float(above + 1) * rowHeight <= window;
    // Example with one level per row, rows 100 high, a window of 500 and a list of 1000: level 8
    // ends at 800, so it isn't visible. Its upper edge is at 700, but the list stops at 500. A
    // list shorter than the window gives 0.
    const float lowest = std::max(0.f, list.Height() - window);
    list.SetAnchoredPosition({0, isVisible ? 0 : std::min(float(above) * rowHeight, lowest)});
}

void EndgameSelectUI::Select(int level) {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    Drops().Select(level);
    // Every row is refreshed because the one selected before has to lose its highlight too.
    for (const auto& row : rows) row->Refresh();
    RefreshSelect();
}

void EndgameSelectUI::RefreshSelect() const {
    const int level = Drops().CurSelectLevelIndex();
    const DropState state = Drops().StateOf(level);
    // At most one of the two start buttons is shown; won and locked levels have neither, so they
    // can't be started from here.
    Get("btnStart")->SetActive(state == DropState::Open);
    Get("objStartAD")->SetActive(state == DropState::Again);
    Get("texComTip")->SetActive(state == DropState::Won);
    Get("texLockTip")->SetActive(state == DropState::Locked);
    Get("texUnlockTip")->SetActive(state == DropState::Locked);
    const auto row = Drops().Levels().find(level);
    // The text names the first level that is enough: unlockLvCon 30 shows 31, in line with the
    // check in CheckAlreadyUnlockLv.
    if (row != Drops().Levels().end())
        Get<Text>("texUnlockTip")
            ->SetWords(LangModule::GetFormat("EndgameModelLevelS", {std::to_string(row->second.unlockLvCon + 1)}));
}

void EndgameSelectUI::StartGuide() const {
    Get("imgGuideHand")->SetActive(true);
    // Saved as soon as the hand appears, so the guide is shown once even if the player closes the
    // screen without starting.
    Drops().EndGuide();
}

// ---- start

void EndgameSelectUI::Start() {
    // No level is passed, as EnterModel takes the one selected in the saved data.
    Drops().EnterModel();
    CloseSelf();
}

void EndgameSelectUI::OnVideo(bool isWatched) {
    if (isWatched) Start();
}

}  // namespace watersort
