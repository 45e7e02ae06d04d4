#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "watersort/extras/races/player_race_item.h"
#include "watersort/home/menu/home_entry.h"

#include <optional>
#include <vector>

namespace watersort {

/// The race track on the home screen, on which the racers climb towards the finish. Pressing it opens RaceProShowUI.
class RaceEntry : public HomeEntry {
public:
    RaceEntry() : HomeEntry({.button = "objCompetition"}) {}

    bool IsShown() override;
    void OnHomeOpened(Object& panel) override;
    void OnPressed() override;

private:
    void RefreshRacers();

    std::vector<Owned<PlayerRaceItem>> racers;  ///< heads on the track, whose objects the home screen destroys
};

/// The button on the home screen that opens the championship.
class ChampionshipEntry : public HomeEntry {
public:
    ChampionshipEntry() : HomeEntry({.button = "btnChampionship", .words = "texChampionshipT"}) {}

    bool IsShown() override;
    std::string Words() override;
    /// Lets a crown fly to the button if the player has just won a level that counts for the championship.
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;

private:
    std::optional<FlyCoinAnima> championFlagFly;
};

}  // namespace watersort
