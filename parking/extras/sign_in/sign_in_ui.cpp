/*
 * Shows the seven daily gifts and pays the one that is due. Six days are tiles in a list, which
 * report a tap through onTaken, and the seventh is a separate button. Both ways meet in
 * SignInUI::Take, which pays once, lets the coins fly and has the screen closed after the count.
 */
#include "parking/extras/sign_in/sign_in_ui.h"

#include "common/widgets/state_component.h"
#include "engine/ui/animation.h"
#include "framework/language/lang_module.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/gold_count.h"
#include "parking/base/screens/overlays.h"
#include "parking/global_event_type.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"

#include <fmt/format.h>

namespace parking {

// ---- a day

void SignInItem::OnCreate() { AddClick(Get<Button>("state"), Bind<&SignInItem::Take>(this)); }

void SignInItem::Show(int day, int taken) {
    // With 2 gifts taken, days 1 and 2 are Done, day 3 is Current and can be tapped, and the later
    // days are None.
    isToday = day == taken + 1;
    Get<Text>("txt_day")->SetWords(LangModule::GetFormat("1042", {std::to_string(day)}));
    Get<Text>("txt_gold")->SetWords(fmt::format("+{}", SignIn::GiftOf(day)));
    Get<StateComponent>("state")->SetState(day <= taken ? "Done" : isToday ? "Current" : "None");
    Get<Image>("state")->takesTaps = isToday;  // a disabled button would change the colours of later days
    if (const Ref<Animation> waits = Get<Animation>("state"); waits && isToday) waits->Play();
}

void SignInItem::Take() {
    // Clears the flag while reading it, so a second tap on the same tile does nothing.
    if (!std::exchange(isToday, false)) return;
    if (const Ref<Animation> waits = Get<Animation>("state")) waits->Stop();
    Get<StateComponent>("state")->SetState("Done");
    Get<Animation>("Done")->Play("PYM_Effect_qiandao_gou");
    onTaken();
}

// ---- the screen

void SignInUI::ShowIfDue() {
    if (SignIn::IsDue()) UIModule::Show<SignInUI>();
}

void SignInUI::OnCreate() {
    // Limited in the same way as in SignIn::Take, so the day that is offered here is the day that
    // gets paid.
    const int taken = std::clamp(Player().data.SignInDay, 0, SignIn::days - 1);
    const bool isSeventh = taken == SignIn::days - 1;
    Get<Text>("gold_Text")->SetWords(std::to_string(Player().GetGold()));
    Get<DynamicList>("dynamicList")->Show<SignInItem>(SignIn::days - 1, [this, taken](SignInItem& item, int index) {
        item.Show(index + 1, taken);
        // The tile's object is passed on as the point from which the coins fly.
        const Ref<Object> place = item.sceneObject;
        item.onTaken.Add(Delegate<void()>(this, [this, place] { Take(place); }));
    });
    Get<Text>("txt_gold7")->SetWords(fmt::format("+{}", SignIn::GiftOf(SignIn::days)));
    Get<Image>("btn_day7")->takesTaps = isSeventh;
    Get("eff")->SetActive(isSeventh);
    if (const Ref<Animation> waits = Get<Animation>("btn_day7"); waits && isSeventh) waits->Play();
    AddClick(Get<Button>("btn_day7"), Bind<&SignInUI::TakeSeventh>(this));
    GameReports::Activity(events::activity_start, "SignIn", std::to_string(taken + 1));
}

void SignInUI::TakeSeventh() {
    SetSpriteNow(Get<Image>("Image"), "qrn_mrqd_img_dk", "NewIcon");
    Get<Image>("btn_day7")->takesTaps = false;
    Take(Get("btn_day7"));
}

void SignInUI::Take(Ref<Object> from) {
    // Guards the tiles and the seventh button together, since SignIn::Take would pay again on each
    // call.
    if (std::exchange(isTaken, true)) return;
    // Read before paying, because SignIn::Take adds the whole gift at once and the counter has to
    // start from the old amount.
    const int before = Player().GetGold();
    SignIn::Take();
    FlyGold(from, Get("gold_fly_end_Img"));
    CountGold(*this, Get<Text>("gold_Text"), before, Player().GetGold(), Bind<&SignInUI::CloseSelf>(this));
}

}  // namespace parking
