#pragma once
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The way to the season, from the day on which it is announced.
class SeasonEntry : public HomeEntry {
public:
    SeasonEntry() : HomeEntry({.button = "btnOnlineLevelModel", .words = "texOnlineTime"}) {}

    bool IsShown() override;
    std::string Words() override;
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;
};

}  // namespace watersort
