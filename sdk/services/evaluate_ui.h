#pragma once
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "sdk/sdk.h"

#include <string_view>
#include <vector>

namespace sdk {

/// How the request to rate the application asks: for stars, plainly, or in words. As many stars as the store deserves
/// lead there, fewer to the question whether the player wants to say what he misses.
struct EvaluateStyle {
    enum class Layout { Stars, Ask, Words } layout = Layout::Stars;
    int starsForStore = 5;
    std::string_view event = "xingpinjia";  ///< under which it is reported; empty: not at all

    /// From the online parameter. What isn't known there asks for five stars.
    static EvaluateStyle Of(std::string_view parameter);
};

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

    const EvaluateStyle style;
    bool hasChosen = false;
    Ref<Object> fullStars, btnTrue, btnFalse, btnNext;
};

}  // namespace sdk
