#pragma once
#include "watersort/home/settlement/run_end_ui.h"

namespace watersort {

/// The result of an endless run with a time limit.
class GameSettle_EndLessUI : public RunEndUI {
public:
    GameSettle_EndLessUI() : RunEndUI({"btnNext", "btnClose"}) {}

private:
    void Book() override;
    int Ratio() const override;
    std::string Tip() const override;
    int tubes = 0;
};

/// The result of an endless run without a time limit. If runs have a time limit, the result of all of them together,
/// shown when the mode is no longer available.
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

/// Pop-up that offers to shuffle the colours of an endless board, which is possible a few times in each run.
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
