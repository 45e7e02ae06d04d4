#include "sdk/services/evaluate_ui.h"

#include "engine/ui/looks.h"
#include "framework/screens/clicks.h"
#include "sdk/bridge/operations.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/evaluate_prompt.h"
#include "sdk/services/sdk_extension.h"

namespace sdk {

EvaluateUI::EvaluateUI() : BaseUI(EUINode::UIMessage) { CloseAnim = EUIAnim::FadeOut; }

void EvaluateUI::InitializeComponent() {
    fullStars = Get("Choise");
    btnTrue = Get("NewBtnTrue");
    btnFalse = Get("NewBtnFasle");
    btnNext = Get("NewBtnNext");
}

void EvaluateUI::OnCreate() {
    FadeTo(sceneObject->Child(0), 0, .16f).From().OnRealTime();
    style = GetArg<EvaluateStyle>();
    Get("New")->SetActive(style.layout == EvaluateStyle::Layout::Stars);
    Get("XunWenpingjia")->SetActive(style.layout == EvaluateStyle::Layout::Ask);
    Get("Old")->SetActive(style.layout == EvaluateStyle::Layout::Words);
    switch (style.layout) {
        case EvaluateStyle::Layout::Stars: return ShowStars();
        case EvaluateStyle::Layout::Ask: return ShowQuestion();
        case EvaluateStyle::Layout::Words: return ShowWords();
    }
}

void EvaluateUI::ShowStars() {
    fullStars->SetActive(false);
    btnTrue->SetActive(false);
    btnFalse->SetActive(false);
    // Each star is named after its number.
    for (int stars = 1; stars <= 5; ++stars) OnClick(std::to_string(stars), [this, stars] { ChooseStars(stars); });
    OnClick("NewBtnNext", [this] {
        Report("close");
        CloseSelf();
    });
    OnClick("NewBtnFasle", [this] { CloseSelf(); });
    OnClick("NewBtnTrue", [this] { GoToFeedback(); });
}

void EvaluateUI::ShowQuestion() {
    OnClick("btnXwNo", [this] { CloseSelf(); });
    OnClick("btnXwGoEvaluate", [this] { GoToStore(); });
}

void EvaluateUI::ShowWords() {
    OnClick("btnUnLike", [this] {
        Report("feedback");
        EvaluatePrompt::MarkRated();
        GoToFeedback();
    });
    OnClick("btnWait", [this] {
        Report("close");
        CloseSelf();
    });
    OnClick("btnGoEvaluate", [this] {
        Report("like");
        GoToStore();
    });
}

void EvaluateUI::OnClick(std::string_view button, std::function<void()> action) {
    AddClick(Get<Button>(button), Delegate<void()>(this, std::move(action)));
}

void EvaluateUI::ChooseStars(int stars) {
    if (std::exchange(hasChosen, true)) return;
    EvaluatePrompt::MarkRated();
    Report(fmt::format("click{}", stars));
    for (int i = 0; i < fullStars->ChildCount(); ++i) fullStars->Child(i).SetActive(i < stars);
    fullStars->SetActive(true);
    if (stars >= style.starsForStore) return GoToStore();
    if (!SDKExtension::IsOpen(SDKOpenFunction::ShowFeedback)) return CloseSelf();
    btnTrue->SetActive(true);
    btnFalse->SetActive(true);
    btnNext->SetActive(false);
}

void EvaluateUI::GoToStore() {
    EvaluatePrompt::MarkRated();
    AppUserOperations::ShowEvaluate();
    CloseSelf();
}

void EvaluateUI::GoToFeedback() {
    AppUserOperations::ShowFeedback();
    CloseSelf();
}

void EvaluateUI::Report(std::string_view what) const { ReportManager::Instance().ReportEvent(style.event, what); }

}  // namespace sdk
