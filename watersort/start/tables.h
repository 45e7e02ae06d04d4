#pragma once
#include "common/tables/table.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/switches/process_config.h"
#include "watersort/base/tables/plain_tables.h"
#include "watersort/extras/basket/basket_config.h"
#include "watersort/extras/day_reward/wheel_config.h"
#include "watersort/extras/seasons/chapter_config.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/trophies/trophy_config.h"
#include "watersort/level/guides/guide_config.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/ranks/rank_config.h"
#include "watersort/player/ranks/rival_config.h"
#include "watersort/player/rewards/award_config.h"
#include "watersort/player/skins/cup_size_config.h"
#include "watersort/player/skins/skin_config.h"
#include "watersort/player/tasks/task_config.h"

namespace watersort {

/// All that designers tune, read once when the game starts. False, with a line, when the settings are missing: no game
/// can run without them. What else is missing stays empty.
bool ReadTables();

/// Calls visit(RecordType<Row>()) for each table of rows. Each new one is a line here.
template <class Visit>
void ForEachTable(const Visit& visit) {
    visit(RecordType<AINameConfig>());
    visit(RecordType<MLanguageImageConfig>());
    visit(RecordType<ProcesChannelConfig>());
    visit(RecordType<CountryConfigConfig>());
    visit(RecordType<OnlineValueConfig>());
    visit(RecordType<HeadAINameConfigConfig>());
    visit(RecordType<TrophyLevelDiffConfig>());
    visit(RecordType<NormalAwardConfig>());
    visit(RecordType<AnimaGuideConfig>());
    visit(RecordType<GuideConfig>());
    visit(RecordType<TaskTypeConfig>());
    visit(RecordType<TaskConfig>());
    visit(RecordType<RankSubConfig>());
    visit(RecordType<RankSubAConfig>());
    visit(RecordType<RankSubBConfig>());
    visit(RecordType<UIMonitorConfigConfig>());
    visit(RecordType<LargeNumConfig>());
    visit(RecordType<WheelEvAwardConfig>());
    visit(RecordType<ProcessDyConfig>());
    visit(RecordType<StickResConfig>());
    visit(RecordType<SpecialGiftConfig>());
    visit(RecordType<NewSkinConfig>());
    visit(RecordType<CupSizeVConfig>());
    visit(RecordType<ItemConfig>());
    visit(RecordType<OnlineLvChapterConfig>());
    visit(RecordType<OnlineLvActivityConfig>());
    visit(RecordType<WaterColorConfig>());
}

}  // namespace watersort
