/*
 * Draws the water as a cup image whose height follows from two values: the level the water reaches
 * and the lowest level that has a row. Follow() changes the second while scrolling; Rise() and
 * StandAt() change the first. Each of them ends in Show().
 */
#include "watersort/home/menu/home_water.h"

#include "framework/screens/screens.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/home/menu/home_level_item.h"

#include <algorithm>

namespace watersort {

void HomeWater::InitializeComponent() {
    objCup = Get("objCup");
    imgCupV = Get("imgCupV");
    objWaveEff = Get("objWaveEff");
    objWaveEff_p = Get("objWaveEff_p");
    Get("objNewWaveEff")->SetActive(Features().isUseNewWarterWave);
}

void HomeWater::Follow(int newLowest, float depth) {
    constexpr float abovePath = 200;
    lowestLevel = newLowest;
    objCup->transform.SetHeight(depth + abovePath);
    Show();
}

void HomeWater::Show() const {
    // With rows 200 high and a step of 300, level 7 above lowest level 5 gives 60 + 100 + 600 =
    // 760, and the waves are placed at -160. If the water lies below the lowest row, the height is
    // negative and is drawn as 0.
    const float height = floor + HomeLevelItem::Height() / 2 + HomeLevelItem::Step() * (level - float(lowestLevel));
    imgCupV->transform.SetHeight(std::max(height, 0.f));
    constexpr float wavesEnd = 1200, wavesStart = 600, outOfSight = -1000;
    objWaveEff_p->transform.SetAnchoredPosition({0, height > wavesEnd ? outOfSight : wavesStart - height});
}

void HomeWater::Rise() {
    if (!Features().isUseNewWarterWave)
        waveEffect.PlayEffect(
            {.parent = objWaveEff.Get(), .layer = SortingLayer::UIWindow, .order = HomeLevelItem::orderAbove});
    rising = Change(*this, level, level + 1, ToSeconds(Setting().CupWaterUpT), [this](float height) {
                 level = height;
                 Show();
             }).Eased(Ease::InOutSine);
}

void HomeWater::StandAt(int newLevel) {
    // A running tween would overwrite the level again.
    KillTween(rising);
    waveEffect.CloseEffect();
    level = float(newLevel);
    Show();
}

void HomeWater::Close() {
    KillTween(rising);
    waveEffect.CloseEffect();
    Dispose();
    InvalidateReferences();
}

}  // namespace watersort
