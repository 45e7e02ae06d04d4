#pragma once
#include "engine/core/handlers.h"
#include "parking/player/village/village_record.h"

#include <string>
#include <vector>

namespace parking {

/// What a watched video brings to the village for a while. Saved as its number.
enum class Boost {
    MoreGold,     ///< each batch is larger
    LessWaiting,  ///< and ready earlier
    GoldAtOnce,
};
constexpr Boost allBoosts[] = {Boost::MoreGold, Boost::LessWaiting, Boost::GoldAtOnce};

struct BuffData {
    int buffType = 0, totalTime = 0;  ///< a Boost; seconds in all
    std::string buffExplain;          ///< what it does, for who reads the file
    int afterTime = 0;                ///< seconds that have passed
    int Left() const { return totalTime - afterTime; }
};
DESCRIBE(BuffData, buffType, totalTime, buffExplain, afterTime)

struct BuffJsonData {
    std::vector<BuffData> buffDatas;
    int exitTime = 0;  ///< when it was saved
};
DESCRIBE(BuffJsonData, buffDatas, exitTime)

/// The boosts that run.
class BuffManager : public VillageRecord<BuffJsonData> {
public:
    BuffManager() : VillageRecord("BuffManager") {}
    void OnSave() override;

    /// Seconds; 0 when it doesn't run.
    int Left(Boost boost) const;
    bool Runs(Boost boost) const { return Left(boost) > 0; }
    /// What it does, in the player's language.
    static std::string Explain(Boost boost);
    /// Begins it, or makes it last longer.
    void Add(Boost boost);
    void Pass(int seconds);
    /// One has begun, gone on or ended.
    Handlers<> onChanged;
};

/// How often a video may still bring a boost today, and when.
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
    /// Its video was watched: false, and nothing happens, while it still rests.
    bool Use(Boost boost);
    void Pass(int seconds);
    void BeginDay();
    /// One that rested is offered again.
    Handlers<> onRested;

private:
    const StimulateData* Find(Boost boost) const;
};

inline BuffManager& Buffs() { return DataManagerPool::Of<BuffManager>(); }
inline StimulateManager& BoostVideos() { return DataManagerPool::Of<StimulateManager>(); }

}  // namespace parking
