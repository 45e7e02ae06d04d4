#pragma once
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/races/contest.h"
#include "watersort/extras/races/player_race_big_item.h"

#include <vector>

namespace watersort {

/// A race or a championship is about to start: how far it goes, what the first one wins, and who takes part.
class RaceStartUI : public BaseUI {
public:
    RaceStartUI() : BaseUI(EUINode::UITip) {}
    void Refresh() override;

private:
    void OnCreate() override;
    void OpenLater() override;

    Task<> LoadRaceItems();
    void OnStartClick();

    std::vector<Owned<PlayerRaceBigItem>> raceItems;
};

}  // namespace watersort
