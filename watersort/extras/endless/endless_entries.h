#pragma once
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button beside the path that leads to the endless run without a clock.
class EndlessEntry : public HomeEntry {
public:
    EndlessEntry() : HomeEntry({.button = "btnEndLessModel"}) {}

    bool IsShown() override {
        const EndlessLevelControl* mode = EndlessLevelControl::Running();
        return mode && mode->IsAreadyUnlock();
    }
    void OnPressed() override { EndlessMode::Instance().EnterModel(); }
};

/// The button beside the path that leads to runs with a clock. It shows how long they are available.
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
