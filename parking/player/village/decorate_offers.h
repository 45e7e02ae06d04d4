#pragma once
#include "engine/core/handlers.h"
#include "parking/player/village/village_config.h"
#include "parking/player/village/village_record.h"

#include <vector>

namespace parking {

struct DecorateSingData {
    int decorateId = 0;
    int buyType = 0;  ///< 1: costs a video instead of gold
    bool IsForVideo() const { return buyType == 1; }
    bool operator==(const DecorateSingData&) const = default;
};
DESCRIBE(DecorateSingData, decorateId, buyType)

struct DecorateItemData {
    int areaId = 0;
    std::vector<DecorateSingData> decorateSingDatas;
};
DESCRIBE(DecorateItemData, areaId, decorateSingDatas)

struct DecorateData {
    int lastTime = 0;  ///< seconds until all offers are replaced
    std::vector<DecorateItemData> area_decroteDataList;
};
DESCRIBE(DecorateData, lastTime, area_decroteDataList)

/// The decorations on offer, up to three for each place. Bought ones are not replaced until all offers change.
class DecorateManager : public VillageRecord<DecorateData> {
public:
    DecorateManager() : VillageRecord("DecorateManager") {}

    /// Chooses decorations for new places that have no offers. The tables must be loaded.
    void Prepare();
    const std::vector<DecorateSingData>& Of(int area);
    int SecondsLeft() const { return data.lastTime; }
    void Pass(int seconds);

    /// Called when the offers of any place have changed.
    Handlers<> onChanged;

private:
    void OnAdded(int piece);
    DecorateItemData& Offer(int area);
    void DrawAll();
    void Draw(DecorateItemData& offer);
};

inline DecorateManager& Offers() { return DataManagerPool::Of<DecorateManager>(); }

}  // namespace parking
