#include "parking/extras/sign_in/sign_in_ui.h"

#include "common/widgets/state_component.h"
#include "engine/ui/animation.h"
#include "framework/language/lang_module.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/gold_count.h"
#include "parking/base/screens/overlays.h"
#include "parking/base/tables/setting_config.h"
#include "parking/global_event_type.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"

#include <fmt/format.h>

#include <cstdio>

namespace parking {

// ---- the days

std::optional<std::chrono::year_month_day> ReadDay(const std::string& text) {
    int month = 0, day = 0, year = 0;
    if (std::sscanf(text.c_str(), "%d/%d/%d", &month, &day, &year) != 3) return std::nullopt;
    const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(unsigned(month)),
                                           std::chrono::day(unsigned(day))};
    return date.ok() ? std::optional(date) : std::nullopt;
}

std::string WriteMoment(DateTime time) {
    const std::tm moment = ToCalendar(time);
    const int hour = moment.tm_hour % 12;
    return fmt::format("{}/{}/{} {}:{:02}:{:02} {}", moment.tm_mon + 1, moment.tm_mday, moment.tm_year + 1900,
                       hour == 0 ? 12 : hour, moment.tm_min, moment.tm_sec, moment.tm_hour < 12 ? "AM" : "PM");
}

bool SignIn::IsDue() {
    if (CurrentLevel() < Setting().SignLevel) return false;
    const auto last = ReadDay(Player().data.SignDataStr);
    return ReadDay(WriteMoment(LocalNow())) != last;
}

int SignIn::GiftOf(int day) {
    const SignInConfig* row = TableOf<SignInConfig>().Find(day);
    return row ? row->rewardNum : 0;
}

int SignIn::Take() {
    UserData& player = Player().data;
    const int day = std::clamp(player.SignInDay, 0, days - 1) + 1;
    player.SignInDay = day % days;
    player.SignDataStr = WriteMoment(LocalNow());
    Player().AddGold(GiftOf(day), "SignIn");
    GameReports::ActivitySuccess("SignIn", std::to_string(day));
    return day;
}

// ---- a day

void SignInItem::OnCreate() { AddClick(Get<Button>("state"), Bind<&SignInItem::Take>(this)); }

void SignInItem::Show(int day, int taken) {
    isToday = day == taken + 1;
    Get<Text>("txt_day")->SetWords(LangModule::GetFormat("1042", {std::to_string(day)}));
    Get<Text>("txt_gold")->SetWords(fmt::format("+{}", SignIn::GiftOf(day)));
    Get<StateComponent>("state")->SetState(day <= taken ? "Done" : isToday ? "Current" : "None");
    Get<Image>("state")->takesTaps = isToday;  // what comes later keeps its colours
    if (const Ref<Animation> waits = Get<Animation>("state"); waits && isToday) waits->Play();
}

void SignInItem::Take() {
    if (!std::exchange(isToday, false)) return;
    if (const Ref<Animation> waits = Get<Animation>("state")) waits->Stop();
    Get<StateComponent>("state")->SetState("Done");
    Get<Animation>("Done")->Play("PYM_Effect_qiandao_gou");
    onTaken();
}

// ---- all of them

void SignInUI::ShowIfDue() {
    if (SignIn::IsDue()) UIModule::Show<SignInUI>();
}

void SignInUI::OnCreate() {
    const int taken = std::clamp(Player().data.SignInDay, 0, SignIn::days - 1);
    const bool isSeventh = taken == SignIn::days - 1;
    Get<Text>("gold_Text")->SetWords(std::to_string(Player().GetGold()));
    Get<DynamicList>("dynamicList")->Show<SignInItem>(SignIn::days - 1, [this, taken](SignInItem& item, int index) {
        item.Show(index + 1, taken);
        const Ref<Object> place = item.sceneObject;
        item.onTaken.Add(Delegate<void()>(this, [this, place] { Take(place); }));
    });
    Get<Text>("txt_gold7")->SetWords(fmt::format("+{}", SignIn::GiftOf(SignIn::days)));
    Get<Image>("btn_day7")->takesTaps = isSeventh;
    Get("eff")->SetActive(isSeventh);
    if (const Ref<Animation> waits = Get<Animation>("btn_day7"); waits && isSeventh) waits->Play();
    AddClick(Get<Button>("btn_day7"), Bind<&SignInUI::TakeSeventh>(this));
    GameReports::ActivityStart("SignIn", std::to_string(taken + 1));
}

void SignInUI::TakeSeventh() {
    SetSpriteNow(Get<Image>("Image"), "qrn_mrqd_img_dk", "NewIcon");
    Get<Image>("btn_day7")->takesTaps = false;
    Take(Get("btn_day7"));
}

void SignInUI::Take(Ref<Object> from) {
    if (std::exchange(isTaken, true)) return;
    const int before = Player().GetGold();
    SignIn::Take();
    FlyGold(from, Get("gold_fly_end_Img"));
    CountGold(*this, Get<Text>("gold_Text"), before, Player().GetGold(), Bind<&SignInUI::CloseSelf>(this));
}

}  // namespace parking
