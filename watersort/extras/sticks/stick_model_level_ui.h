#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/sticks/circle_list_mono.h"
#include "watersort/extras/sticks/stick_level_item.h"

#include <vector>

namespace watersort {

/// The screen on which the player chooses a level of the bead garden. The levels lie along a U-shaped stream. Opened
/// with `true` if the player comes from one of them.
class StickModelLevelUI : public BaseUI {
private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Refresh() override;
    void OpenLater() override;
    void CloseBefore() override;

    void FitTrack();
    /// Updates the number and the position of every item. Called when the list of levels moves.
    void PlaceItems();
    void RefreshSelection() const;
    void RefreshBtnGoto();

    void ShowGuide();
    void HideGuide();

    void Choose(StickLevelItem* item);
    void Start();
    void GoBack();
    void GotoCurLevel();

    Ref<CircleListMono> track;
    Ref<Object> objDown, objStickTipGuide;
    Ref<Button> btnStart, btnGoto;
    std::vector<Owned<StickLevelItem>> items;
    Tween bobbing;
};

}  // namespace watersort
