/*
 * Checks that the saved data of the side modes survives being read and written again. A table
 * pairs sample texts with the LostIn instance for their record type, so one loop can test records
 * of unrelated types. The other tests look into compact strings that such records hold: counters
 * of repeated levels, and finished pictures with their date.
 */
#include "engine/core/json.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/extras/dailies/dairly_level_control.h"
#include "watersort/extras/dailies/every_chall_level_ctrl.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/extras/festivals/festival_data.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"

#include <gtest/gtest.h>

using namespace watersort;

namespace {

/// Returns the members of a saved text that are changed or missing after it was read and written again.
template <class Record>
std::vector<std::string> LostIn(std::string_view text) {
    // Both results are used without a check, so a sample must be valid JSON that its record can
    // read.
    const Json saved = *ParseJson(text), again = ToJson(*ReadRecord<Record>(text));
    // Holds names, not values: if "curLevelIndex":2 comes back as 3 or not at all, "curLevelIndex"
    // is listed. Members that appear only in the new text are ignored.
    std::vector<std::string> lost;
    for (const auto& [name, value] : saved.items())
        if (!again.contains(name) || again.at(name) != value) lost.push_back(name);
    return lost;
}

struct Save {
    // A plain function pointer hides the record type, which lets different records share one
    // array.
    std::vector<std::string> (*lost)(std::string_view);
    std::string_view text;
};

// The names must stay exactly as they are in saves, odd spellings included. A member is guarded
// only if it stands in a sample, so a new one has to be added here too. Give it a value other than
// its default: a reader that skips the member would otherwise go unnoticed, because the default is
// written back and compares as equal.
const Save saves[] = {
    {LostIn<StickLevelData>,
     R"({"curSelectLevelIndex":6,"curMaxLevelIndex":9,"isAreadyUnlock":true,"isComGuide":true})"},
    {LostIn<EndgameLevelData>,
     R"({"curSelectLevelIndex":3,"alreadyComLevelIndexs":[1],"alreadyUnlockLevelIndexs":[2,3],
         "unlockButNotStartIndexs":[3],"isAreadyUnlock":true,"isComGuide":true})"},
    {LostIn<EveryChallData>,
     R"({"isAreadyUnlock":true,"curLevelDate":[2026,3,5],"curRealLevelIndex":37,"curLevelIndex":16,"curComLevelIndex":15,
         "alreadyShowLevels":[4,37],"waitGetRewardLevels":[3,7],"maskLevelFlag":2,"isMaskLevel":true})"},
    {LostIn<DairlyLevelData>,
     R"({"curLevelIndex":2,"isAlreadyUnlock":true,"isFirstPre":false,"curDairlyState":2,"curTimeDown":70,
         "exitTimeSpan":1772668800000,"curGiftLevelIndex":2,"curLevelIds":[5,9,12],"curCirTemp":4})"},
    {LostIn<TropyLevelData>,
     R"({"isAreadyUnlock":true,"curLevelDate":[2026,3,5],"startDate":[0,0,0],"alreadyUnlockDataInfos":["2026/3/5_37_2"],
         "alreadyComDataInfos":["2026/3/1","2026/3/2"],"curAlreadyComLevelIndexs":[8],"curCirMixParam_Noraml":1,
         "curCirMixParam_Fif":2,"curCirMixParam_mul":3,"lastSpecialLevelT":1,"havePopUnlockPopUI":true,
         "haveComGuide":true})"},
    {LostIn<OnlineALevelData>,
     R"({"curLevelIndex":7,"isAlreadyUnlock":true,"isFirstPre":false,"curDairlyState":2,"curTimeDown":70,
         "exitTimeSpan":1772668800000,"curlevelIndexs":["12/0","7/3"],"haveFirstPopStartUI":true,"haveShowGuide":true,
         "curComLevelIndexs":["7/3"],"curComLevelConfigIndexs":[7],
         "getMvpuzzleRecord":["Picture_03-12-Season_Spring-2026/3/5"],"cirParamRecord":["5-101/0-102/2","6"],
         "curActivityNameKey":"Season_Spring"})"},
    {LostIn<LipstickLevelData>,
     R"({"levelDataStr":["3_0/5_1/0_0/0_0",""],"stepRecoder":["0_4_2_3_0_4_0"],"getDayLimitTimeSpam_Max":1772755199000,
         "getDayLimitTimeSpam_Min":1772668800000,"isAreadyUnlock":true,"isAlreadyStart":true,"curLevelIndex":2,
         "curLevelIndexs":[4,9,1],"normalLevelIndex_today":[105],"todayComLevelNum":3,"todayStartNum":1,
         "quickPassShowOff":2})"},
    {LostIn<EndlessLevelData>,
     R"({"cups":[4,3],"curUseLevels":[3,8],"curUseFifLevels":[5],"isAlreadyUnlock":true,"levelDataStr":["3_0/5_1/0_0/0_0"],
         "stepRecoder":["0_4_2_3_0_4_0"],"nextLevelDatas":["1/1/2"],"curUseLevelIndex":6,"curAlreadyUseLevelIndex":[2,4],
         "culComCups":11,"curVirtualLevelIndex":3,"isFirstStart":false,"maxComCupNum":40,"nextLevelCupInitNum":5,
         "curCulSavePortCoin":10,"curRestartTimes":1})"},
    {LostIn<EndLessTLevelData>,
     R"({"isAlreadyUnlock":true,"lastEndTimeStamp":1772668800000,"lastTimeStamp":1772668800001,"curTimeCount":3600,
         "culComCupNum":12,"maxComCupNum":9})"},
    {LostIn<SpecialLevelData>,
     R"({"isComCupLevel":true,"isComBgLevel":true,"loadGetRewardDay":2,"getDayLimitTimeSpam_Max":1772755199000,
         "getDayLimitTimeSpam_Min":1772668800000,"isHaveAutoPopNotice":true})"},
};

TEST(SideRecords, KeepAllMembersOfASave) {
    // Comparing with an empty list, instead of asking whether it is empty, makes a failure print
    // the names of the lost members.
    for (const auto& [lost, text] : saves) EXPECT_EQ(lost(text), std::vector<std::string>()) << text;
}

TEST(SideRecords, CountRepeatedSeasonLevelsByKindAndGrade) {
    LevelTable levels;
    // The first element spells out its type so that the others can be plain braces. Grade 101 has
    // two levels and 102 has one.
    for (const auto& [id, grade] : {std::pair(1, 101), {2, 101}, {3, 102}})
        levels[id] = {.id = id, .levelDiffId = grade};
    std::vector<std::string> saved;
    // Starts from an empty list. The new entry gets one counter for each grade in the table, not
    // for each level, and then the counter of the given grade goes from 0 to 1. The call returns
    // the new count and changes the caller's list.
    EXPECT_EQ(CirParamRecordInfo(saved, levels).AddLevelDiffCirParam(DiffType::Normal, 101), 1);
    EXPECT_EQ(saved, std::vector<std::string>{"6-101/1-102/0"});
    // Grade 101 stands here twice, with 0 and 3, and the other entry has no counters at all. The
    // expected result is 0 + 1 = 1, not 3 + 1 = 4.
    saved = {"5-101/0-101/3", "4"};
    EXPECT_EQ(CirParamRecordInfo(saved, levels).AddLevelDiffCirParam(DiffType::FifWater, 101), 1)
        << "of two entries with the same number, the first must be used";
    // Writing back drops the second 101, puts 4 before 5 and keeps the entry without counters. The
    // outer parentheses stop the macro from splitting its arguments at the comma.
    EXPECT_EQ(saved, (std::vector<std::string>{"4", "5-101/1"}));
}

TEST(SideRecords, ContainTheDateOfAFinishedPicture) {
    const std::string saved = "Picture_03-12-Season_Spring-2026/3/5";
    // The date is padded only for display: 2026/3/5 becomes 2026.03.05, while the saved form below
    // keeps its single digits.
    EXPECT_EQ(SeasonPicture::Read(saved).GetDayStr_Dot(), "2026.03.05");
    EXPECT_EQ(SeasonPicture::Read(saved).RecordGetInfo(), saved);
    // A text without the expected parts gives a record with index 0 instead of an error.
    EXPECT_EQ(SeasonPicture::Read("damaged").showTexNameIndex, 0);
}

}  // namespace
