#pragma once
#include "watersort/home/settlement/run_end_ui.h"

namespace watersort {

/// A run with a clock is over.
class GameSettle_EndLessUI : public RunEndUI {
public:
    GameSettle_EndLessUI() : RunEndUI({"btnNext", "btnClose"}) {}

private:
    void Book() override;
    int Ratio() const override;
    std::string Tip() const override;
    int tubes = 0;
};

/// The run without a clock is over, or the day of those with one.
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

/// Mixes the colours of a stuck board anew, a few times in each run.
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
