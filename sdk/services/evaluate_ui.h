#pragma once
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "sdk/services/evaluate_style.h"

namespace sdk {

/// The screen that asks the player to rate the application. Its argument is the EvaluateStyle.
class EvaluateUI : public BaseUI {
public:
    EvaluateUI();

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void ShowStars();
    void ShowQuestion();
    void ShowWords();

    void OnClick(std::string_view button, std::function<void()> action);
    void ChooseStars(int stars);
    void GoToStore();
    void GoToFeedback();
    void Report(std::string_view what) const;

    EvaluateStyle style;
    bool hasChosen = false;
    Ref<Object> fullStars, btnTrue, btnFalse, btnNext;
};

}  // namespace sdk
