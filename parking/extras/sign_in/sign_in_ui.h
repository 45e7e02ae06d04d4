#pragma once
#include "common/widgets/dynamic_list.h"
#include "parking/base/screens/pop_up.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/extras/sign_in/sign_in.h"

namespace parking {

/// The tile of a daily gift, for the first six days. The seventh has a button of its own.
class SignInItem : public UIObject {
public:
    void Show(int day, int taken);
    Handlers<> onTaken;

private:
    void OnCreate() override;
    void Take();
    bool isToday = false;
};

/// The daily gifts. They appear over the first numbered level of the day, never in the village.
class SignInUI : public FullScreenPopUp {
public:
    SignInUI() { WhileOpen<YardPause>(); }
    /// Called when a numbered level is ready. Opens the screen if the player can take a gift today.
    static void ShowIfDue();

private:
    void OnCreate() override;
    void TakeSeventh();
    void Take(Ref<Object> from);

    bool isTaken = false;
};

}  // namespace parking
