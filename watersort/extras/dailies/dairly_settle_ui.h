#pragma once
#include "framework/screens/clicks.h"
#include "watersort/extras/dailies/day_bar.h"
#include "watersort/home/settlement/level_end_ui.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

/// Shown when a level of the daily run or of the flower of the day is won, with the progress towards the next box.
class GameSettle_DairlyModeUI : public LevelEndUI {
    void OnCreate() override {
        LevelEndUI::OnCreate();
        bar.BindObject(*sceneObject.Get());
        if (auto* track = dynamic_cast<StageTrack*>(LevelControl::Instance().CurMode())) bar.Load(*track);
        AddClick(Get("imgMask"), Bind<&GameSettle_DairlyModeUI::CloseBubbles>(this));
    }
    void CloseBubbles() const { bar.CloseOthers(0); }

    DayBar bar;
};

}  // namespace watersort
