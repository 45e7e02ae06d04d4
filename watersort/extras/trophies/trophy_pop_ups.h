#pragma once
#include "watersort/base/screens/message_pop_up.h"
#include "watersort/base/tools/days.h"

namespace watersort {

/// Explains how the calendar works. The first time, the calendar opens after it.
class TrophyChaIntroUI : public MessagePopUp {
public:
    TrophyChaIntroUI() : MessagePopUp("btnBack") {}

private:
    void OnCreate() override;
    void Leave() override;
};

/// A trophy that was won. Opened with its year and month.
class TrophyIntroUI : public MessagePopUp {
public:
    TrophyIntroUI() : MessagePopUp("btnBack") {}

private:
    void OnCreate() override;
};

/// Opens the calendar, as a page or a pop-up depending on the build. Shows `month`, or by default where the player left
/// off.
void OpenTrophyChallUI(Month month = {});

}  // namespace watersort
