#include "watersort/levels/level_data.h"
#include "engine/core/json.h"

#include <gtest/gtest.h>

using namespace watersort;

namespace {

TEST(LevelData, EveryKindOfSaveBecomesASoundRecord) {
    const LevelData newPlayer{
        .curleveIndex = 1, .curMaxLevelIndex = 1, .coinNum = 60, .isFirstEnterGame = true, .isOncePassLv = true};
    const std::vector<std::pair<std::string, LevelData>> cases = {
        {"", newPlayer},
        {"{\"curleveIndex\":12", newPlayer},
        {R"({"curleveIndex":12,"curMaxLevelIndex":9,"coinNum":0,"oncePassLvs":[3,4]})",
         {.curleveIndex = 12, .curMaxLevelIndex = 12, .coinNum = 60, .oncePassLvs = {3, 4}}},
        {R"({"CurLevelIndex":37,"CurMaxLevelIndex":40,"coinNum":5,"curSavePortCoinNum":7,"curLevelIsFirstCom":false,
             "isFirstEnterGame":false,"restartTimes":3})",
         {.curleveIndex = 37, .curMaxLevelIndex = 40, .coinNum = 5, .savePortCoin = 7}},
    };
    for (const auto& [text, expected] : cases) {
        SCOPED_TRACE(text);
        const LevelData data = ReadLevelData(text, 60);
        EXPECT_EQ(data, expected);
        EXPECT_EQ(ReadLevelData(ToJson(data).dump(), 60), data);
    }
}

}  // namespace
