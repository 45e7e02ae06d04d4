/*
 * Runs the screen of the daily wheel. OpenLater connects the buttons and starts the task that
 * spawns the petals. A start click only asks the control for a spin; the control's onSpun callback
 * then hands TurnTo the petal to stop at. TurnTo plans a WheelSpin and plays it with a tween,
 * after which OnWheelStands shows the reward and refreshes the buttons. The angle is kept between
 * spins, so the next one starts where the wheel stands.
 */
#include "watersort/extras/day_reward/wheel_reward_ui.h"

#include "common/widgets/banner.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/day_reward/day_wheel.h"
#include "watersort/extras/day_reward/wheel_spin.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/tips/tip_ui.h"

#include <cmath>

namespace watersort {

namespace {
WheelEvDayRewardControl& Wheel() { return WheelEvDayRewardControl::Instance(); }

/// Shows a reward on a petal. Coins of a higher grade have an image with more of them.
void ShowPetal(PooledItem& item, const WheelEvAwardConfig& award) {
    const Ref<Image> picture = item.Get<Image>("imgItemIcon");
    constexpr float manyCoins = .8f;
    if (award.itemType == ItemType::Coin && award.level > 1)
        SetSprite(picture, award.level == 2 ? "coins-2" : "coins-3", "", true);
    else
        ShowItem(picture, award.itemType);
    picture->transform.SetScale(award.itemType == ItemType::Coin && award.level > 2 ? manyCoins : 1);
    for (const std::string_view number : {"texNum", "texOutLineNum"})
        item.Get<Text>(number)->SetWords(std::to_string(award.num));
}
}  // namespace

void WheelRewardUI::OnCreate() { Banner::Instance().ShowWith(sceneObject); }

void WheelRewardUI::Refresh() {
    const int videos = Wheel().CanVideoGetCount();
    // Exactly one of the three is true, and a free spin comes before videos: with a free spin and
    // 2 videos left only isFree is set, without either only isOver.
    const bool isFree = Wheel().IsCanFreeGet(), isForVideo = !isFree && videos > 0, isOver = !isFree && !isForVideo;
    Get("btnStart")->SetActive(isFree);
    Get("objBtnStartAD")->SetActive(isForVideo);
    Get("btnStarADGray")->SetActive(isOver);
    Get("imgPoint")->SetActive(!isOver);
    Get("imgPointGray")->SetActive(isOver);
    // As long as a free spin is left, the screen offers no close button.
    Get("btnClose")->SetActive(!isFree);
    // Needed after a spin, since TurnTo hides the tip and the branches below only change its
    // words.
    Get("texTip")->SetActive(true);
    Get("texCount")->SetActive(isForVideo);
    Get<Text>("texCount")
        ->SetWords(LangModule::GetFormat("wheelStartDes",
                                         {std::to_string(videos), std::to_string(Setting().wheelVideoCount)}));
    Get<Text>("texTip")->SetWords(LangModule::Get(isFree ? "wheelTip01" : isForVideo ? "wheelTip02" : "wheelTip03"));
}

void WheelRewardUI::OpenLater() {
    AddClick(Get<Button>("btnStart"), Bind<&WheelRewardUI::OnStartClick>(this));
    AddClick(Get<Button>("btnClose"), Bind<&WheelRewardUI::CloseSelf>(this));
    AddClick(Get<Button>("btnStarADGray"), Bind<&WheelRewardUI::OnGrayClick>(this));
    AddClick(Get("imgWeelContent"), Bind<&WheelRewardUI::OnWheelClick>(this));
    Get<UIVideoBtn>("btnStarAD")->playCallbacks.Add(Bind<&WheelEvDayRewardControl::OnVideo>(&Wheel()));
    Wheel().onSpun = Bind<&WheelRewardUI::TurnTo>(this);
    tasks.Run(&WheelRewardUI::LoadWheelItems, this);
}

Task<> WheelRewardUI::LoadWheelItems() {
    const std::vector<WheelEvAwardConfig> awards = Wheel().Petals();
    for (size_t i = 0; i < awards.size(); ++i) {
        Owned<PooledItem> petal(new PooledItem());
        if (!co_await petal->Spawn("ui/MainMenu/items/WheelItem", Get("imgWeelContent"))) continue;
        petal->sceneObject->transform.SetAnchoredPosition({0, 0});
        // Petals are spread clockwise from the top, which takes negative angles here: of 8 petals,
        // number 2 gets -90. The angle depends on i, so a petal that fails to spawn leaves a gap
        // and the others keep their places.
        petal->sceneObject->transform.SetAngle(-360 * float(i) / float(awards.size()));
        ShowPetal(*petal, awards[i]);
        petals.push_back(std::move(petal));
    }
}

// ---- a spin

void WheelRewardUI::OnStartClick() {
    constexpr bool isForVideo = false;
    Wheel().Spin(isForVideo);
}

void WheelRewardUI::TurnTo(int petal) {
    for (const std::string_view button : {"btnStart", "objBtnStartAD", "btnClose", "texCount", "texTip"})
        Get(button)->SetActive(false);
    // Turning clockwise by the rest of the circle brings the petal to the top. Of 8 petals, number
    // 2 lies at 90 degrees, so the goal is 270; petal 0 gives 360.
    const WheelSpin spin(angle, 360 - 360 * float(petal) / float(Wheel().Petals().size()));
    // The plan is captured by value because the tween goes on using it after TurnTo has returned.
    const auto turn = [this, spin](float seconds) {
        // The rounded number changes halfway between two petals: with 8 of them, at 22.5 degrees,
        // then at 67.5. A step that passes several petals at once still plays one sound.
        const auto pegs = [this] { return std::lround(angle * float(petals.size()) / 360); };
        const long before = pegs();
        angle = spin.AngleAt(seconds);
        if (pegs() != before) AudioCtrl::PlayAudio(AudioDefine::wheelSound);
        Get("imgWeelContent")->transform.SetAngle(-angle);
    };
    // The tween's value is simply the elapsed time, so it must stay linear; speeding up and
    // slowing down are already part of AngleAt.
    turning = Change(*this, 0, spin.Seconds(), spin.Seconds(), turn)
                  .Eased(Ease::Linear)
                  .Then(Bind<&WheelRewardUI::OnWheelStands>(this));
}

void WheelRewardUI::OnWheelClick() const { turning.Complete(); }

void WheelRewardUI::OnWheelStands() {
    // Drops the full turns, so 1350 becomes 270. The wheel looks the same, and the angle doesn't
    // grow from spin to spin.
    angle = std::fmod(angle, 360.f);
    Wheel().ShowWon();
    Refresh();
}

void WheelRewardUI::OnGrayClick() const { ShowTips(LangModule::Get("wheelTip03")); }

}  // namespace watersort
