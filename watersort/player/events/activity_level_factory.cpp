#include "watersort/player/events/activity_level_factory.h"

#include "sdk/report/report_manager.h"

namespace watersort {

ActivityLevelFactory::ActivityLevelFactory()
    : raceLevelCtrl(new ActivityLevelCtrl(ActivityLevelType::RaceLevel)),
      treasureLevelCtrl(new ActivityLevelCtrl(ActivityLevelType::TreasureBoxLevel)),
      giftLevelCtrl(new ActivityLevelCtrl(ActivityLevelType::GiftLevel)),
      nTreasureLevelCtrl(new ActivityLevelCtrl(ActivityLevelType::NTreasureBoxLevel)),
      chanpionshipTCtrl(new ActivityLevelCtrl(ActivityLevelType::ChampionshipLevel)) {}

void ActivityLevelFactory::StartActivityLevel() {
    for (const auto* event : {&raceLevelCtrl, &treasureLevelCtrl, &giftLevelCtrl})
        if ((*event)->StartActivityLevel()) return;
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
}

void ActivityLevelFactory::CheckEndActivityLevel(bool levelUp) {
    for (const auto* event : {&raceLevelCtrl, &treasureLevelCtrl, &giftLevelCtrl}) (*event)->CheckEndActivityLevel();
    if (!levelUp) return;
    for (const auto* event : {&chanpionshipTCtrl, &nTreasureLevelCtrl}) {
        (*event)->CheckUnlock();
        (*event)->CheckEndActivityLevel();
    }
}

}  // namespace watersort
