#pragma once
#include "engine/core/handlers.h"
#include "parking/player/village/village_record.h"

#include <string>
#include <vector>

namespace parking {

/// A bonus for the village, which the player gets for a video. Saved as its number.
enum class Boost {
    MoreGold,     ///< each batch is larger
    LessWaiting,  ///< each batch is ready earlier
    GoldAtOnce,
};
constexpr Boost allBoosts[] = {Boost::MoreGold, Boost::LessWaiting, Boost::GoldAtOnce};

struct BuffData {
    int buffType = 0, totalTime = 0;  ///< the Boost, and its whole duration in seconds
    std::string buffExplain;          ///< what the boost does, for people who read the file
    int afterTime = 0;                ///< seconds that have passed
    int Left() const { return totalTime - afterTime; }
};
DESCRIBE(BuffData, buffType, totalTime, buffExplain, afterTime)

struct BuffJsonData {
    std::vector<BuffData> buffDatas;
    int exitTime = 0;  ///< time of the last save, in seconds since the epoch
};
DESCRIBE(BuffJsonData, buffDatas, exitTime)

/// The village's active boosts, with their remaining time.
class BuffManager : public VillageRecord<BuffJsonData> {
public:
    BuffManager() : VillageRecord("BuffManager") {}
    void OnSave() override;

    /// Returns the remaining seconds, or 0 if the boost isn't active.
    int Left(Boost boost) const;
    bool Runs(Boost boost) const { return Left(boost) > 0; }
    /// Returns what a boost does, in the player's language.
    static std::string Explain(Boost boost);
    /// Starts a boost, or extends it.
    void Add(Boost boost);
    void Pass(int seconds);
    /// Called when a boost has started or ended, or its remaining time has changed.
    Handlers<> onChanged;
};

/// How often a boost's video can be watched in a day, and how long the player has to wait in between.
struct StimulateData {
    int stimulateType = 0;  ///< a Boost
    int maxClickCount = 0, coolingTime = 0, curClickCount = 0, curCoolingTime = 0;
};
DESCRIBE(StimulateData, stimulateType, maxClickCount, coolingTime, curClickCount, curCoolingTime)

struct StimulateJsonData {
    std::vector<StimulateData> datas;
    int exitTime = 0;
};
DESCRIBE(StimulateJsonData, datas, exitTime)

class StimulateManager : public VillageRecord<StimulateJsonData> {
public:
    StimulateManager() : VillageRecord("StimulateManager") {}
    void OnSave() override;

    bool IsOffered(Boost boost) const;
    /// Called when the boost's video was watched. Returns false and does nothing if the wait isn't over yet.
    bool Use(Boost boost);
    void Pass(int seconds);
    void BeginDay();
    /// Called when boosts may be offered again.
    Handlers<> onRested;

private:
    const StimulateData* Find(Boost boost) const;
};

inline BuffManager& Buffs() { return DataManagerPool::Of<BuffManager>(); }
inline StimulateManager& BoostVideos() { return DataManagerPool::Of<StimulateManager>(); }

}  // namespace parking
