#pragma once
#include "engine/core/handlers.h"
#include "parking/player/village/village_config.h"
#include "parking/player/village/village_record.h"

#include <vector>

namespace parking {

enum class AreaState { Closed, Open, Built };
enum class AreaProductState { Ready, Making };  ///< whether a batch of gold can be collected or is being made

struct BuildAreaItemData {
    int id = 0;
    int UnlockState = 0;          ///< an AreaState
    int stallProductState = 0;    ///< an AreaProductState
    int addupMoney = 0;           ///< gold that can be collected
    int lastTime = 0;             ///< seconds until the batch is ready, without boosts
    std::vector<int> DecorateId;  ///< ids of the house and decorations there, the house first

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

/// The places of the village: what is built there, and the gold that they produce.
///
///     if (Village().Build(102)) ...             // paid with the player's gold
///     const int gold = Village().Collect(101);  // added to the player's gold
class BuildAreaManager : public VillageRecord<BuildAreaData> {
public:
    BuildAreaManager() : VillageRecord("BuildAreaManager") {}

    /// Adds places that are missing in the save, as for new players. The tables must be loaded.
    void Prepare();

    const std::vector<BuildAreaItemData>& Areas() const { return data.buildAreaItemDatas; }
    /// Returns the record of a place, or that of a closed and empty one if the number is unknown.
    const BuildAreaItemData& Area(int area) const;

    // ---- actions of the player, each saved at once together with the gold

    /// Opens a place for building, whatever the player's level.
    void Open(int area);
    /// Opens all places that require this level or a lower one.
    void OpenUpTo(int level);
    /// Buys the house of a place, whose first batch is ready at once. Returns false if there is too little gold or
    /// nothing to build.
    bool Build(int area);
    /// Buys a decoration. It costs no gold if `isPaid` is true, because the player has watched a video for it. Returns
    /// false if there is too little gold or the decoration isn't available.
    bool Add(const DecorateConfig& piece, bool isPaid = false);
    /// Collects a batch and starts the next one. Returns the gold, or 0 if no batch is ready.
    int Collect(int area);

    /// Whether a decoration can be offered: the player doesn't own it yet, but owns the one that it requires. The house
    /// may still be missing.
    bool CanOffer(const DecorateConfig& piece) const;
    bool IsComplete(int area) const;
    /// Returns the cheapest house that the player's level allows them to build, or nullptr if there is none.
    const DecorateConfig* NextHouse() const;

    // ---- gold

    /// Returns the gold that a place produces in one batch, without boosts. Batch includes the active boosts.
    int Output(int area) const;
    int Batch(int area) const;
    /// Returns the gold of one batch from each place, without boosts.
    int OutputOfAll() const;
    /// Returns the duration of a batch in seconds, shortened by an active boost.
    static int BatchSeconds();
    int SecondsLeft(int area) const;
    /// Returns the progress of the current batch, from 0 to 1. It is 1 if a batch is ready.
    float Share(int area) const;
    /// Returns the percentage of places with a house where a batch of gold is ready. PercentMaking returns the
    /// percentage where one is being made.
    int PercentReady() const;
    int PercentMaking() const;
    /// Advances the production of gold by this time. However long it is, a place makes one batch and then waits until
    /// the player collects it.
    void Pass(int seconds);

    /// Called with the number of a place when its buildings, its gold or the progress of its batch have changed.
    Handlers<int> onChanged;
    /// Called with the id of a house or decoration when the player has got it.
    Handlers<int> onAdded;

private:
    BuildAreaItemData* Find(int area);
    void Put(BuildAreaItemData& area, const DecorateConfig& piece);
    void Change(int area);
};

inline BuildAreaManager& Village() { return DataManagerPool::Of<BuildAreaManager>(); }

}  // namespace parking
