/*
 * Turns the text of a save into progress that the game can use. The text is tried as an old record
 * first, then as a current one, and if neither fits, a new player begins. ReadLevelData() then
 * brings the numbers into range.
 */
#include "watersort/player/progress/level_data.h"

#include "engine/core/json.h"

#include <algorithm>

namespace watersort {

namespace {
/// The record saved by the first versions, without the fields that are no longer needed.
struct LevelSaveData {
    int CurLevelIndex = 0;
    int CurMaxLevelIndex = 0;
    int coinNum = 0;
    int curSavePortCoinNum = 0;
    bool isFirstEnterGame = false;
    bool curLevelIsFirstCom = false;
};
DESCRIBE(LevelSaveData, CurLevelIndex, CurMaxLevelIndex, coinNum, curSavePortCoinNum, isFirstEnterGame,
         curLevelIsFirstCom)

LevelData ReadOrBegin(std::string_view text) {
    const auto old = ReadRecord<LevelSaveData>(text);
    // Current saves call this field curleveIndex, so CurLevelIndex stays 0 for them and they are
    // read below.
    if (old && old->CurLevelIndex > 0) {
        return {.curleveIndex = old->CurLevelIndex,
                .curMaxLevelIndex = old->CurMaxLevelIndex,
                .coinNum = old->coinNum,
                .savePortCoin = old->curSavePortCoinNum,
                .isFirstEnterGame = old->isFirstEnterGame,
                .isOncePassLv = old->curLevelIsFirstCom};
    }
    return ReadRecord<LevelData>(text).value_or(LevelData{.isFirstEnterGame = true, .isOncePassLv = true});
}
}  // namespace

LevelData ReadLevelData(std::string_view text, int initCoinNum) {
    constexpr int lastLevel = 1'000'000;  // higher numbers can only come from a damaged save
    LevelData data = ReadOrBegin(text);
    data.curleveIndex = std::clamp(data.curleveIndex, 1, lastLevel);
    // Relies on the line above, since std::clamp needs a lower bound that doesn't exceed the upper
    // one. Level 12 with a maximum of 0 gets the maximum 12.
    data.curMaxLevelIndex = std::clamp(data.curMaxLevelIndex, data.curleveIndex, lastLevel);
    if (data.coinNum <= 0) data.coinNum = initCoinNum;
    return data;
}

}  // namespace watersort
