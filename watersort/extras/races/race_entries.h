#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "watersort/extras/races/player_race_item.h"
#include "watersort/home/menu/home_entry.h"

#include <optional>
#include <vector>

namespace watersort {

/// The track at home, on which the racers climb towards the finish. Pressing it opens RaceProShowUI.
class RaceEntry : public HomeEntry {
public:
    RaceEntry() : HomeEntry({.button = "objCompetition"}) {}

    bool IsShown() override;
    void OnHomeOpened(Object& panel) override;
    void OnPressed() override;

private:
    void RefreshRacers();

    std::vector<Owned<PlayerRaceItem>> racers;  ///< their objects are destroyed with the home screen
};

/// The button at home that opens the championship.
class ChampionshipEntry : public HomeEntry {
public:
    ChampionshipEntry() : HomeEntry({.button = "btnChampionship", .words = "texChampionshipT"}) {}

    bool IsShown() override;
    std::string Words() override;
    /// After a level that counts, a crown flies to the button.
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;

private:
    std::optional<FlyCoinAnima> championFlagFly;
};

}  // namespace watersort
