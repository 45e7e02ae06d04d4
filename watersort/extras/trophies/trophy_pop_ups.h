#pragma once
#include "watersort/base/screens/message_pop_up.h"
#include "watersort/base/tools/days.h"

namespace watersort {

/// Pop-up that explains how the calendar works. After the player has closed it for the first time, the calendar opens.
class TrophyChaIntroUI : public MessagePopUp {
public:
    TrophyChaIntroUI() : MessagePopUp("btnBack") {}

private:
    void OnCreate() override;
    void Leave() override;
};

/// Pop-up that shows a trophy that the player has won. Opened with the year and the month of the trophy.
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
