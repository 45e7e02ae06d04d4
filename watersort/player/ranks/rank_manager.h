#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <cstdint>
#include <string>

namespace watersort {

/// The player's place among all gardeners, as it is saved.
struct RankData {
    int playerCurRank = 0;                                             ///< 1 is the top
    std::string curPlayerScore;                                        ///< digits of its hundredths
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< the day until which the rank is up to date

    bool operator==(const RankData&) const = default;
};
DESCRIBE(RankData, playerCurRank, curPlayerScore, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min)

class RankManager : public RecordManager<RankData> {
public:
    RankManager() : RecordManager("RankManager") {}
    /// The rank is up to date for today.
    void UpdateLimTimeSpan() { StampDay(data); }

private:
    RankData NewRecord() const override { return Complete({}); }
    RankData Read(const std::string& text) const override { return Complete(RecordManager::Read(text)); }

    static RankData Complete(RankData data);
    static void StampDay(RankData& data);
};

}  // namespace watersort
