#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <cstdint>
#include <string>

namespace watersort {

/// The player's saved rank and score.
struct RankData {
    int playerCurRank = 0;       ///< 1 is the top
    std::string curPlayerScore;  ///< in hundredths of a point
    int64_t getDayLimitTimeSpam_Max = 0,
            getDayLimitTimeSpam_Min = 0;  ///< last and first millisecond of the day on which the rank was last updated

    bool operator==(const RankData&) const = default;
};
DESCRIBE(RankData, playerCurRank, curPlayerScore, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min)

class RankManager : public RecordManager<RankData> {
public:
    RankManager() : RecordManager("RankManager") {}
    /// Marks the rank as updated for the current day.
    void UpdateLimTimeSpan() { StampDay(data); }

private:
    RankData NewRecord() const override { return Complete({}); }
    RankData Read(const std::string& text) const override { return Complete(RecordManager::Read(text)); }

    static RankData Complete(RankData data);
    static void StampDay(RankData& data);
};

}  // namespace watersort
