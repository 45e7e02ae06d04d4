/*
 * Shows the state of the daily run once a second and leads into its next level or away from it.
 * ShowState calls Refresh of the control, which also moves the state on, so an open pop-up turns
 * from pause to run by itself. Both closing buttons go through EndRun, which begins the next pause
 * if all levels are won.
 */
#include "watersort/extras/dailies/dairly_chall_level_ui.h"

#include "common/widgets/banner.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/dailies/dairly_level_control.h"

namespace watersort {

namespace {
DairlyLevelControl& Run() { return DairlyLevelControl::Instance(); }
}  // namespace

void DairlyChallLevelUI::InitializeComponent() {
    obj = Get("obj");
    bar.BindObject(*sceneObject.Get());
}

void DairlyChallLevelUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    bar.Load(Run());
    tasks.Run(&DairlyChallLevelUI::ShowTime, this);
}

void DairlyChallLevelUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&DairlyChallLevelUI::Leave>(this));
    AddClick(Get<Button>("btnOK"), Bind<&DairlyChallLevelUI::Leave>(this));
    AddClick(Get<Button>("btnStart"), Bind<&DairlyChallLevelUI::Start>(this));
    AddClick(Get("imgMask"), Bind<&DairlyChallLevelUI::CloseBubbles>(this));
}

Task<> DairlyChallLevelUI::ShowTime() {
    for (;;) {
        ShowState();
        co_await RealSeconds(1);
    }
}

void DairlyChallLevelUI::ShowState() {
    constexpr bool withUnits = true;
    // Indexed by the state, so the order must be that of DairlyState: WaitPre, Pre, Run.
    constexpr std::string_view tips[] = {"DairlyModelLevel_ComD", "DairlyModelLevel_PreD", "DairlyModelLevel_RunD"};
    const DairlyState state = Run().Refresh();
    Get<Text>("texTip")->SetWords(LangModule::Get(tips[size_t(state)]));
    // No time runs in WaitPre, so a fixed text stands in place of the countdown.
    Get<Text>("texTimeCount")
        ->SetWords(state == DairlyState::WaitPre ? LangModule::Get("DairlyModelLevel_ComTip")
                                                 : GetMinSecStr_H(Run().CurTimeDown(), withUnits));
    Get("btnStart")->SetActive(state == DairlyState::Run);
    Get("btnOK")->SetActive(state != DairlyState::Run);
}

void DairlyChallLevelUI::Start() {
    Run().EnterModel();
    CloseSelf();
}

void DairlyChallLevelUI::Leave() {
    Run().EndRun();
    CloseSelf();
}

}  // namespace watersort
