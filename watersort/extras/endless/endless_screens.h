#pragma once
#include "watersort/home/settlement/run_end_ui.h"

namespace watersort {

/// Shown at the end of a run with a clock.
class GameSettle_EndLessUI : public RunEndUI {
public:
    GameSettle_EndLessUI() : RunEndUI({"btnNext", "btnClose"}) {}

private:
    void Book() override;
    int Ratio() const override;
    std::string Tip() const override;
    int tubes = 0;
};

/// Shown at the end of a run without a clock, or when the mode with a clock closes, for all its runs.
class EndLessEndUI : public RunEndUI {
public:
    EndLessEndUI() : RunEndUI({"btnNext", "btnClose"}) {}

private:
    void OnCreate() override;
    void Book() override;
    int Ratio() const override;
    std::string Tip() const override;
    void Leave() override;
    int tubes = 0;
};

/// Offers to shuffle the colours, which is possible a few times in each run.
class EndlessRestartPopUI : public UtilityPopUIBase {
public:
    EndlessRestartPopUI() : UtilityPopUIBase(EUINode::UIAlert) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void Shuffle();
};

}  // namespace watersort
