#pragma once
#include "watersort/base/screens/message_pop_up.h"
#include "watersort/base/tools/days.h"

namespace watersort {

/// How the calendar works. Who sees it for the first time goes on to the calendar.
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

/// The calendar, where this build shows it: at that month, or where the player left off.
void OpenTrophyChallUI(Month month = {});

}  // namespace watersort
