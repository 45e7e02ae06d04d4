#pragma once
#include "common/base/single_class.h"
#include "watersort/base/screens/message_pop_up.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// Describes the pop-up that announces a newly unlocked feature.
struct ModeUnlock {
    std::string_view screen;                ///< name of the pop-up's template in MainMenu/
    std::string_view entry = {};            ///< name of the button at home that a hand points at afterwards
    void (*open)() = nullptr;               ///< called when the pop-up opens, to unlock the feature
    std::string_view (*words)() = nullptr;  ///< returns the key of the text, if several modes share the template
};

/// The pop-up that announces a newly unlocked feature. Each feature describes its own:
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
