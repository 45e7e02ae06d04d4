/*
 * Reads the rules for each kind of interstitial from the text of its online parameter and decides
 * from them when an ad is due. The constructors leave `isOpen` false if the text can't be read,
 * and the IsDue functions compare the counters of the caller without changing them. The caller
 * therefore has to reset its counter after an ad.
 */
#include "watersort/player/ads/insert_rules.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"

#include <array>
#include <vector>

namespace watersort {

TimedInsert::TimedInsert(const OnlineValue& value) : key(value.key) {
    // Text with several parts counts as unread, while a single part that is no number or is
    // negative is reported as an error. "60000" gives 60 seconds.
    if (value.text.empty() || Split(value.text, '_').size() != 1) {
        value.SayUnread("InsertADOnlineConfig——未读取在线参数配置");
        return;
    }
    const auto milliseconds = ParseNumber<int>(value.text);
    isOpen = milliseconds && *milliseconds >= 0;
    if (isOpen)
        seconds = float(*milliseconds) / 1000;
    else
        CLog::Error("InsertADOnlineConfig——配置错误，不显示定时插屏");
}

bool TimedInsert::IsDue(const AdContext& context, int firstLevel, float sinceLast) const {
    // Before the first ad there is no waiting time, so -1 is due at once.
    return isOpen && context.mode == LevelModelType::NormalModel && context.maxLevel >= firstLevel &&
           (sinceLast == -1 || sinceLast >= seconds);
}

LevelEndInsert::LevelEndInsert(const OnlineValue& value) : key(value.key) {
    // In order: switch, switch for restarts, level for the rating, first level for ads, end of the
    // band with gap 3, end of the band with gap 2, level for the banner. A part that is no number
    // keeps the value here, but a wrong number of parts discards the whole text.
    std::array numbers{1, 1, 4, 5, 18, 26, 5};
    const std::vector<std::string_view> tokens = Split(value.text, '_');
    if (tokens.size() != numbers.size()) {
        value.SayUnread("ADOnlineConfig——未读取在线参数配置");
        return;
    }
    for (size_t i = 0; i < tokens.size(); ++i) {
        if (const auto number = ParseNumber<int>(tokens[i]))
            numbers[i] = *number;
        else
            CLog::Error(fmt::format("ADOnlineConfig——通用插屏配置参数格式错误:第{}个参数信息格式错误", i + 1));
    }
    isOpen = numbers[0] == 1;
    isOpenRestart = numbers[1] == 1;
    evaluateShowLevel = numbers[2];
    insertADShowLevel = numbers[3];
    // With the defaults, an ad comes at every third level end below level 18, at every second one
    // below 26, and at each one from 26 on, where the gap is 0.
    gaps = LevelBands({numbers[5], 2}, {numbers[4], 3});
    bannerShowLevel = numbers[6];
}

bool LevelEndInsert::IsDue(int maxLevel, int endsSince) const {
    // Without `gaps` the parameter was not read, and no ad is due. `isOpen` is not checked,
    // because it only chooses between the levels here and those of the settings.
    return gaps && (endsSince == -1 || endsSince + 1 >= gaps->At(maxLevel));
}

CompletedTubesInsert::CompletedTubesInsert(const OnlineValue& value) : key(value.key) {
    int open = 0, end3 = 0, end2 = 0;
    if (!value.ReadNumbers({&open, &tubes, &firstLevel, &end3, &end2})) return;
    isOpen = open == 1;
    gaps = LevelBands({end2, 2}, {end3, 3});
}

bool CompletedTubesInsert::IsDue(const AdContext& context, int startsSince) const {
    // The comparison is strict: with a gap of 3, the ad comes in the fourth level started since
    // the last one. `gaps` can be read without a check, because it is set whenever `isOpen` is.
    return isOpen && context.mode == LevelModelType::NormalModel && context.level >= firstLevel &&
           startsSince > gaps->At(context.maxLevel);
}

StepsInsert::StepsInsert(const OnlineValue& value) : key(value.key) {
    int open = 0, end1 = 0, end2 = 0, pours1 = 0, pours2 = 0;
    if (!value.ReadNumbers({&open, &leastStepsLeft, &firstLevel, &end1, &end2, &pours1, &pours2, &laterPours})) return;
    isOpen = open == 1;
    gaps = LevelBands({end2, pours2}, {end1, pours1});
}

int StepsInsert::PoursAt(int maxLevel) const {
    const int pours = gaps ? gaps->At(maxLevel) : 0;
    // A 0 means that no band applies, so a band whose own value is 0 also falls back to
    // `laterPours`.
    return pours ? pours : laterPours;
}

bool StepsInsert::IsDue(const AdContext& context) const {
    const int due = PoursAt(context.maxLevel);
    // Without `due > 0`, a configured 0 would make an ad due after every pour.
    return isOpen && context.mode == LevelModelType::NormalModel && context.maxLevel >= firstLevel &&
           context.stepsLeft > leastStepsLeft && due > 0 && context.pours >= due;
}

EndlessInsert::EndlessInsert(const OnlineValue& value) : key(value.key) {
    int open = 0;
    // If the numbers can't be read, `isOpen` stays false, and `first` and `every` don't matter.
    if (value.ReadNumbers({&open, &first, &every})) isOpen = open == 1;
}

}  // namespace watersort
