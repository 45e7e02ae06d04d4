#include "watersort/home/menu/home_entries.h"

#include "common/widgets/utility_ways.h"
#include "engine/motion/animation.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr std::string_view jarScreen = "SavePortUI";

/// Their features show them.
constexpr std::string_view quietEntries[] = {"btnNEveryChallModel",  "btnNThropyChallModel", "btnEndLessModel",
                                             "btnEndLessLevelModel", "btnEndgameLevelModel", "btnStickLevelModel",
                                             "btnDairlyModel",       "btnH5GameEntry",       "btnWheelR",
                                             "btnTreasureBox",       "btnSpecialGift",       "btnOnlineLevelModel",
                                             "btnChampionship",      "btnNewYear",           "btnValentine",
                                             "objCompetition"};
}  // namespace

void HomeEntries::InitializeComponent() {
    jar = Get<Animation>("imgSavePortIcon");
    AddClick(Get<Button>("btnSavePort"), Bind<&HomeEntries::OpenJar>(this));
}

void HomeEntries::Refresh() {
    for (const std::string_view entry : quietEntries) Get(entry)->SetActive(false);
    RefreshSavePortCoinShow();
}

// ---- the jar

void HomeEntries::RefreshSavePortCoinShow() {
    Get("btnSavePort")->SetActive(SavePort::IsUnlockSavePort() && Screens::Find(jarScreen));
    const bool isFull = SavePort::SavePortIsFill();
    Get<Text>("texSavePortCoin")->SetWords(std::to_string(SavePort::CurSavePortCoinNum()));
    Get("texSavePortCoin")->SetActive(!isFull);
    Get("texFill")->SetActive(isFull);
    SetSprite(Get<Image>("imgSavePortIcon"), isFull ? "icon-jar-full" : "icon-jar");
}

void HomeEntries::OpenJar() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    UIModule::Open(jarScreen);
}

void HomeEntries::CheckSavePortShake() {
    const LevelControl& levels = LevelControl::Instance();
    const HomePopUps& popUps = HomePopUps::Instance();
    if (!SavePort::SavePortIsFill() || popUps.IsWaiting() || popUps.IsShowing() || jar->IsPlaying()) return;
    int64_t& lastTime = levels.Data().SavePortShakeStartTimeSpan;
    const int64_t now = UtilityWays::GetCurTimeSpan(), rest = Setting().SavePortShakeCD;
    const bool isClockSetBack = now < lastTime;
    if (!isClockSetBack && now - lastTime < rest * 1000) return;
    lastTime = now;
    jar->Play();
}

}  // namespace watersort
