#pragma once
#include "common/base/single_class.h"
#include "watersort/base/screens/message_pop_up.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// Something that is announced to the player when he has come far enough.
struct ModeUnlock {
    std::string_view screen;                ///< its template in MainMenu/
    std::string_view entry = {};            ///< the button at home that a hand points at afterwards
    void (*open)() = nullptr;               ///< from now on it is there
    std::string_view (*words)() = nullptr;  ///< key of what it says, where one template serves two modes
};

/// One pop-up for all of them; each has a row, which its room adds:
///
///     ModeUnlockUI::Add({"EndLessUnlockPopUI", "btnEndLessModel", [] { EndlessMode::Instance().Unlock(); }});
///     HomePopUps::Instance().AddInPopUI(announcement);  // when its level is reached
class ModeUnlockUI : public MessagePopUp {
public:
    ModeUnlockUI() : MessagePopUp("btnOK") {}
    static void Add(const ModeUnlock& row);

private:
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;

    const ModeUnlock& Row() const;
};

}  // namespace watersort
