/*
 * Moves gardeners forward in time, converts them to and from the saved text, and ranks them
 * together with the player. The text holds neither the place nor the player's mark, so a list that
 * was read needs RankRacers before its places mean anything.
 */
#include "watersort/extras/races/race_joint_data.h"

#include "engine/core/strings.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

int RaceJointData::Run(int minutes) {
    raceRunTime += minutes * 60;
    // With a pace of 4 minutes and 150 seconds stored, 7 more minutes make 570 seconds, or 9 whole
    // minutes: 2 steps, and 30 seconds are kept. Without a completed step the whole time is kept.
    // A pace of 0 gives no steps.
    const int steps = raceSp > 0 ? raceRunTime / 60 / raceSp : 0;
    if (steps > 0) raceRunTime %= 60;  // the remaining minutes are lost
    return steps;
}

std::optional<RaceJointData> ReadRival(std::string_view text) {
    const std::vector<std::string_view> fields = Split(text, ';');
    if (fields.size() < 4 || fields[1].empty()) return std::nullopt;
    const auto number = [&](size_t field) {
        // A number that is absent or can't be parsed counts as 0, so only a short text or an empty
        // name rejects the gardener.
        return field < fields.size() ? ParseNumber<int>(fields[field]).value_or(0) : 0;
    };
    return RaceJointData{.infoName = fmt::format("{};{}", fields[0], fields[1]),
                         .imgFramName = std::string(fields.size() > 5 ? fields[5] : ""),
                         .racePro = number(2),
                         .raceSp = number(3),
                         .raceRunTime = number(4)};
}

std::string WriteRival(const RaceJointData& rival) {
    // infoName already contains one semicolon, so five values make the six fields that ReadRival
    // expects.
    return fmt::format("{};{};{};{};{}", rival.infoName, rival.racePro, rival.raceSp, rival.raceRunTime,
                       rival.imgFramName);
}

void RankRacers(std::vector<RaceJointData>& racers, int finish) {
    std::ranges::stable_sort(racers, {}, [&](const RaceJointData& racer) {
        // Lower keys come first. At 7 of 10 the player has (-7, false) and a rival (-7, true), so
        // the player leads. At 10 both have (-10, true), and the stable sort keeps the order in
        // which they were passed in.
        const bool givesWay = !racer.isPlayer || racer.racePro >= finish;
        return std::pair(-racer.racePro, givesWay);
    });
    for (int rank = 0; RaceJointData & racer : racers) racer.raceRank = ++rank;
}

}  // namespace watersort
