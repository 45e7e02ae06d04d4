#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/sticks/circle_list_mono.h"
#include "watersort/extras/sticks/stick_level_item.h"

#include <vector>

namespace watersort {

/// The levels of the bead garden, along a stream that comes down on the right and leaves on the left. Opened with
/// `true` if the player comes from one of them.
class StickModelLevelUI : public BaseUI {
private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Refresh() override;
    void OpenLater() override;
    void CloseBefore() override;

    void FitTrack();
    /// Sets the number and the position of every item.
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
