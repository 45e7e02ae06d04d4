#pragma once
#include "watersort/base/screens/message_pop_up.h"

namespace watersort {

/// Pop-up that invites the player to games on web pages.
class EnterH5UnlockPopUI : public MessagePopUp {
public:
    EnterH5UnlockPopUI() : MessagePopUp("btnOK") {}

private:
    void OnCreate() override;
    void CloseBefore() override;
    void OnLargeButton() override;
};

}  // namespace watersort
