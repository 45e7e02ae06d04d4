#pragma once
#include "engine/core/handlers.h"
#include "parking/player/village/village_config.h"
#include "parking/player/village/village_record.h"

#include <vector>

namespace parking {

enum class AreaState { Closed, Open, Built };
enum class AreaProductState { Ready, Making };  ///< a batch waits to be fetched; one is being made

struct BuildAreaItemData {
    int id = 0;
    int UnlockState = 0;          ///< an AreaState
    int stallProductState = 0;    ///< an AreaProductState
    int addupMoney = 0;           ///< gold that waits
    int lastTime = 0;             ///< seconds left of the batch, without boosts
    std::vector<int> DecorateId;  ///< pieces that stand there, the house first

    AreaState State() const { return AreaState(UnlockState); }
    bool IsBuilt() const { return State() == AreaState::Built; }
    bool IsMaking() const { return IsBuilt() && AreaProductState(stallProductState) == AreaProductState::Making; }
    void Set(AreaState state) { UnlockState = int(state); }
    void Set(AreaProductState state) { stallProductState = int(state); }
    bool Has(int piece) const;
};
DESCRIBE(BuildAreaItemData, id, UnlockState, stallProductState, addupMoney, lastTime, DecorateId)

struct BuildAreaData {
    std::vector<BuildAreaItemData> buildAreaItemDatas;
    int dayNumber = 0;
};
DESCRIBE(BuildAreaData, buildAreaItemDatas, dayNumber)

/// The places of the village: what stands there, and the gold that ripens.
///
///     if (Village().Build(102)) ...                 // paid
///     const int gold = Village().Collect(101);      // in the purse
class BuildAreaManager : public VillageRecord<BuildAreaData> {
public:
    BuildAreaManager() : VillageRecord("BuildAreaManager") {}

    /// Adds the places that the record lacks. Once the tables are there.
    void Prepare();

    const std::vector<BuildAreaItemData>& Areas() const { return data.buildAreaItemDatas; }
    /// One that nobody knows is closed and empty.
    const BuildAreaItemData& Area(int area) const;

    // ---- what the player does. Each is saved at once, with the purse.

    /// This place may be built on, however far the player has come.
    void Open(int area);
    /// Places up to this level may be built on.
    void OpenUpTo(int level);
    /// Pays for the house; its first batch is ready. False when there is too little gold, or nothing to build.
    bool Build(int area);
    /// Pays for the piece, unless a video has. False when there is too little gold, or it can't be had.
    bool Add(const DecorateConfig& piece, bool isPaid = false);
    /// Puts what has ripened into the purse and begins the next batch; 0 when there is nothing to fetch.
    int Collect(int area);

    /// It may be offered, also before there is a house: not owned yet, and what it needs is there.
    bool CanOffer(const DecorateConfig& piece) const;
    bool IsComplete(int area) const;
    /// The cheapest house that the player has come far enough for; none when there is none.
    const DecorateConfig* NextHouse() const;

    // ---- gold

    /// Of a batch, without boosts and with those that run now.
    int Output(int area) const;
    int Batch(int area) const;
    /// Of all places, without boosts.
    int OutputOfAll() const;
    /// Seconds of a batch, with the boost that may run.
    static int BatchSeconds();
    int SecondsLeft(int area) const;
    /// Of the batch that is being made; 1 when one is ready.
    float Share(int area) const;
    /// Places with a batch that waits, or where one is being made, in percent of those that are built.
    int PercentReady() const;
    int PercentMaking() const;
    /// However long it was, a place makes one batch and then waits.
    void Pass(int seconds);

    /// Something has changed at this place.
    Handlers<int> onChanged;
    /// A house or another piece has come.
    Handlers<int> onAdded;

private:
    BuildAreaItemData* Find(int area);
    void Put(BuildAreaItemData& area, const DecorateConfig& piece);
    void Change(int area);
};

inline BuildAreaManager& Village() { return DataManagerPool::Of<BuildAreaManager>(); }

}  // namespace parking
