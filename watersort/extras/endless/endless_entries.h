#pragma once
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that starts or continues an endless run without a time limit.
class EndlessEntry : public HomeEntry {
public:
    EndlessEntry() : HomeEntry({.button = "btnEndLessModel"}) {}

    bool IsShown() override {
        const EndlessLevelControl* mode = EndlessLevelControl::Running();
        return mode && mode->IsAreadyUnlock();
    }
    void OnPressed() override { EndlessMode::Instance().EnterModel(); }
};

/// The button on the home screen that starts an endless run with a time limit. It shows how long these runs are still
/// available.
class TimedEndlessEntry : public HomeEntry {
public:
    TimedEndlessEntry() : HomeEntry({.button = "btnEndLessLevelModel", .words = "texEndlessT"}) {}

    bool IsShown() override {
        EndLessTLevelControl* mode = EndLessTLevelControl::Running();
        return mode && mode->IsAreadyUnlock() && mode->CurShowTimeCount() > 0;
    }
    std::string Words() override {
        constexpr bool withUnits = true;
        return GetMinSecStr_H(EndLessTLevelControl::Running()->CurShowTimeCount(), withUnits);
    }
    void OnPressed() override { EndlessMode::Instance().EnterModel(); }
};

}  // namespace watersort
