#include "parking/player/village/decorate_offers.h"

#include "framework/tools/random_helper.h"
#include "parking/base/tables/setting_config.h"
#include "parking/player/village/build_areas.h"

#include <algorithm>

namespace parking {

namespace {

constexpr int places = 3;

struct Candidate : RandomObject {
    const DecorateConfig* piece = nullptr;
};

std::vector<Candidate> Candidates(int area) {
    std::vector<Candidate> candidates;
    for (const DecorateConfig* piece : PiecesOf(area))
        if (Village().CanOffer(*piece)) candidates.push_back({{piece->normalWeight}, piece});
    return candidates;
}

}  // namespace

void DecorateManager::Prepare() { Village().onChanged.Add(Bind<&DecorateManager::OnVillageChanged>(this)); }

DecorateItemData& DecorateManager::Offer(int area) {
    const auto found = std::ranges::find(data.area_decroteDataList, area, &DecorateItemData::areaId);
    if (found != data.area_decroteDataList.end()) return *found;
    return data.area_decroteDataList.emplace_back(area);
}

const std::vector<DecorateSingData>& DecorateManager::Of(int area) {
    DecorateItemData& offer = Offer(area);
    if (offer.decorateSingDatas.empty()) Draw(offer);
    return offer.decorateSingDatas;
}

void DecorateManager::Pass(int seconds) {
    data.lastTime -= seconds;
    if (data.lastTime < 1) DrawAll();
}

void DecorateManager::DrawAll() {
    data.lastTime = Setting().decorateWindowRefreshTime;
    for (const AreaConfig& row : TableOf<AreaConfig>()) Draw(Offer(row.id));
    onChanged();
}

void DecorateManager::Draw(DecorateItemData& offer) {
    const std::vector<Candidate> candidates = Candidates(offer.areaId);
    std::vector<Candidate> drawn = RandomHelper::GetRandomWeight(candidates, std::min(places, int(candidates.size())));
    offer.decorateSingDatas.clear();
    for (const Candidate& each : drawn) offer.decorateSingDatas.push_back({each.piece->id});
    const AreaConfig* row = TableOf<AreaConfig>().Find(offer.areaId);
    if (drawn.empty() || !row || !RandomHelper::RandomPercent(row->adPoss)) return;
    for (Candidate& each : drawn) each.Weight = each.piece->adWeight;
    const int forVideo = RandomHelper::GetRandomWeight(drawn)->piece->id;
    std::ranges::find(offer.decorateSingDatas, forVideo, &DecorateSingData::decorateId)->buyType = 1;
}

void DecorateManager::OnVillageChanged(int area) {
    DecorateItemData& offer = Offer(area);
    const size_t removed = std::erase_if(offer.decorateSingDatas, [&](const DecorateSingData& each) {
        return Village().Area(area).Has(each.decorateId);
    });
    if (removed == 0) return;
    // The others of the first place only come with the gift.
    if (Village().Area(area).DecorateId.back() == giftPiece) Draw(offer);
    onChanged();
}

}  // namespace parking
