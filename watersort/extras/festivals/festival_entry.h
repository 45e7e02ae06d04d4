#pragma once
#include "watersort/extras/festivals/festival.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens a festival, or its announcement before it begins.
class FestivalEntry : public HomeEntry {
public:
    FestivalEntry(const Names& names, Festival& (*festival)()) : HomeEntry(names), festival(festival) {}

    bool IsShown() override { return festival().CurPhase() != Festival::Phase::Away; }
    std::string Words() override;
    void OnPressed() override;

private:
    Festival& (*festival)();
};

struct NewYearEntry : FestivalEntry {
    NewYearEntry() : FestivalEntry({.button = "btnNewYear", .words = "texNewYearTime"}, &Festival::NewYear) {}
};
struct ValentineEntry : FestivalEntry {
    ValentineEntry() : FestivalEntry({.button = "btnValentine", .words = "texValentineTime"}, &Festival::Valentine) {}
};

}  // namespace watersort
