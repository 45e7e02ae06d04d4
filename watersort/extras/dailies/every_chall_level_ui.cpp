/*
 * Fills the daily level's pop-up with the date, the reward bar and either the start button or the
 * mark of a finished day. EveryChallLevelCrtl supplies the state, and ShowDay puts it on the
 * screen in one pass. A task started at the end of OnCreate then compares dates once a second
 * while the pop-up is open.
 */
#include "watersort/extras/dailies/every_chall_level_ui.h"

#include "common/widgets/banner.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "watersort/extras/dailies/every_chall_level_ctrl.h"

#include <fmt/format.h>

namespace watersort {

void EveryChallLevelUI::InitializeComponent() {
    obj = Get("obj");
    bar.BindObject(*sceneObject.Get());
}

void EveryChallLevelUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    // ShowDay ends with bar.Refresh(), so the bar gets its controller first.
    bar.Load(EveryChallLevelCrtl::Instance());
    ShowDay();
    tasks.Run(&EveryChallLevelUI::WaitForTomorrow, this);
}

void EveryChallLevelUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&EveryChallLevelUI::CloseSelf>(this));
    AddClick(Get<Button>("btnStart"), Bind<&EveryChallLevelUI::Start>(this));
    AddClick(Get("imgMask"), Bind<&EveryChallLevelUI::CloseBubbles>(this));
}

void EveryChallLevelUI::ShowDay() const {
    const bool isDone = EveryChallLevelCrtl::Instance().CurLevelIsCom();
    const auto date = DateOf(Today());
    // Month and day are padded to two digits, so month 3 and day 5 end the text with "03.05".
    Get<Text>("texTime")->SetWords(
        fmt::format("{}.{:02}.{:02}", int(date.year()), unsigned(date.month()), unsigned(date.day())));
    Get("btnStart")->SetActive(!isDone);
    Get("objAlreadyCom")->SetActive(isDone);
    bar.Refresh();
}

Task<> EveryChallLevelUI::WaitForTomorrow() {
    for (Day shown = Today();;) {
        co_await RealSeconds(1);
        if (std::exchange(shown, Today()) != shown) ShowDay();
    }
}

void EveryChallLevelUI::Start() {
    EveryChallLevelCrtl::Instance().EnterModel();
    CloseSelf();
}

}  // namespace watersort
