#pragma once
#include "watersort/extras/races/player_race_item.h"
#include "watersort/home/menu/home_entry.h"

#include <vector>

namespace watersort {

/// The track at home, on which the racers climb towards the finish. It leads to their lanes.
class RaceEntry : public HomeEntry {
public:
    RaceEntry() : HomeEntry({.button = "objCompetition"}) {}

    bool IsShown() override;
    void OnHomeOpened(Object& panel) override;
    void OnPressed() override;

private:
    void RefreshRacers();

    std::vector<Owned<PlayerRaceItem>> racers;  ///< their objects go with home
};

/// Leads to the championship.
class ChampionshipEntry : public HomeEntry {
public:
    ChampionshipEntry() : HomeEntry({.button = "btnChampionship", .words = "texChampionshipT"}) {}

    bool IsShown() override;
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort
