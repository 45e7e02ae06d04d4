/*
 * Shows how the last race or championship ended, in one window for winners and one for the others.
 * OnCreate takes the result from the contest, fills in what both windows share and passes the
 * result to the virtual ShowPlace, which adds the coins and medal or just the place. The windows
 * keep no copy of the result.
 */
#include "watersort/extras/races/race_result_ui.h"

#include "common/widgets/banner.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"

#include <fmt/format.h>

namespace watersort {

void RaceResultUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    Contest& contest = *Contest::Current();
    const bool isRace = contest.activityLevelType == ActivityLevelType::RaceLevel;
    // Taking the result also pays the prize, so the coins are paid when the window is created, not
    // when OK is pressed. This works once for each contest; after that the window gets a result of
    // zeros.
    const Contest::Result result = contest.TakeResult().value_or(Contest::Result());
    Get<Text>("texTitle")->SetWords(LangModule::Get(isRace ? "Race_Title" : "Championship_T"));
    Get("objChampionshipGet")->SetActive(!isRace);
    Get<Text>("texGetNum")->SetWords(fmt::format("X{}", result.progress));
    ShowPlace(result);
}

void RaceResultUI::OpenLater() {
    constexpr float growing = .3f;
    // From() reverses the tween, so the image grows from 0 to its normal size, and OutBack lets it
    // overshoot a little.
    ScaleTo(*Get("imgRank").Get(), 0, growing).From().Eased(Ease::OutBack);
    AddClick(Get<Button>("btnOK"), Bind<&RaceResultUI::CloseSelf>(this));
}

void RaceCompleSucUI::ShowPlace(const Contest::Result& result) {
    AudioCtrl::PlayAudio(AudioDefine::coinsSound);
    Get<Text>("texCoin")->SetWords(std::to_string(result.coins));
    // The coin pictures are numbered with two digits and the medals with one: place 2 uses
    // mvx_gkjs_jingb02 and mvx_gkjs_jb2.
    SetSprite(Get<Image>("imgCoinIcon"), fmt::format("mvx_gkjs_jingb{:02}", result.rank), "RacePopUI");
    SetSprite(Get<Image>("imgRank"), fmt::format("mvx_gkjs_jb{}", result.rank), "RacePopUI", true);
}

void RaceCompleFailUI::ShowPlace(const Contest::Result& result) {
    // There are no pictures for places after the third, so the place is written as a number.
    Get<Text>("texRank")->SetWords(std::to_string(result.rank));
}

}  // namespace watersort
