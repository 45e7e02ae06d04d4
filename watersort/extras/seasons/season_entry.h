#pragma once
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens the season. It is visible from the announcement of the season until its
/// end.
class SeasonEntry : public HomeEntry {
public:
    SeasonEntry() : HomeEntry({.button = "btnOnlineLevelModel", .words = "texOnlineTime"}) {}

    bool IsShown() override;
    std::string Words() override;
    void OnHomeOpened(Object& button) override;
    void OnPressed() override;
};

}  // namespace watersort
