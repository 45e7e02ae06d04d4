#pragma once
#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/drops/endgame_select_ui.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens the last drops, levels whose boards are nearly sorted.
class EndgameEntry : public HomeEntry {
public:
    EndgameEntry() : HomeEntry({.button = "btnEndgameLevelModel"}) {}

    bool IsShown() override { return EndgameLevelControl::Instance().IsAreadyUnlock(); }
    bool IsGuided() override { return EndgameLevelControl::Instance().IsGuided(); }
    std::string GuideWords() override { return LangModule::Get("EndgameGuideT"); }
    void OnPressed() override { UIModule::Show<EndgameSelectUI>(); }
};

}  // namespace watersort
