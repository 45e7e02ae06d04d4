#pragma once
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/races/contest.h"
#include "watersort/extras/races/player_race_big_item.h"

#include <vector>

namespace watersort {

/// Announces a race or a championship: its goal, the first prize and the racers.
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
