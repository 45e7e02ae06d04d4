/*
 * Connects buttons of the debug windows to the running game's controllers and progress.
 * AddTestFunctions registers named callbacks, some of which receive a number; nothing changes
 * until a tester uses one.
 */
#include "sorting/start/debug/test_functions.h"

#include "common/console/test_functions.h"
#include "sdk/services/app_info_manager.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/ranks/rank_control.h"

#include <algorithm>

namespace sorting {

namespace {

// The group is captured by value because the callback runs long after this function has returned.
void AddGroup(const char* name, TestGroup group) {
    TestFunctions::Add(name, [group](const std::string&) {
        AppInfoManager::SetAppChannelId(int(group));
        ProcessControl::Instance().Choose(group);
    });
}

}  // namespace

void AddTestFunctions() {
    TestFunctions::AddWithNumber("增加金币", [](int amount) { ItemManager::Instance().AddGoldCount(amount); });
    // Only changes how far the player has got, without moving to that level, and can also lower
    // it. Entries below 1 become 1.
    TestFunctions::AddWithNumber("解锁关卡数", [](int level) { Progress().unlockLevel = std::max(level, 1); });
    TestFunctions::AddWithNumber("设置关卡", [](int level) { LevelControl::Instance().SkipLevel(std::max(level, 1)); });
    TestFunctions::Add("下一关", [](const std::string&) { LevelControl::Instance().LevelSuccess(); });
    TestFunctions::Add("使用奖励关撤回按钮",
                       [](const std::string&) { LevelControl::Instance().isLockRewardButton = false; });
    // Adds to the current progress, so two entries of 30 raise it by 60.
    TestFunctions::AddWithNumber("增加结算奖励进度", [](int percent) { Progress().RewardProgress += percent; });
    TestFunctions::AddWithNumber("修改排名", [](int rank) { RankControl::Instance().SetCurPlayerRank(rank); });
    AddGroup("设置成A包", TestGroup::A);
    AddGroup("设置成B包", TestGroup::B);
    AddGroup("设置成C包", TestGroup::C);
}

}  // namespace sorting
