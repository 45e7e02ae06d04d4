/*
 * Chooses at random which decorations each place offers, and keeps the choice in the save until a
 * countdown runs out. Prepare subscribes to the village's purchases, so the village's own Prepare
 * must have run before it. A purchase only removes the bought piece from its place, except for the
 * gift, which redraws everything.
 */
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

// The house is left out because it is sold through Build.
std::vector<Candidate> Candidates(int area) {
    std::vector<Candidate> candidates;
    for (const DecorateConfig* piece : PiecesOf(area))
        if (piece != HouseOf(area) && Village().CanOffer(*piece)) candidates.push_back({{piece->normalWeight}, piece});
    return candidates;
}

}  // namespace

void DecorateManager::Prepare() {
    Village().onAdded.Add(Bind<&DecorateManager::OnAdded>(this));
    for (const BuildAreaItemData& area : Village().Areas())  // old saves have no offers for places without a house
        if (area.DecorateId.size() <= 1 && Of(area.id).empty()) Draw(Offer(area.id));
}

// Adds an empty entry for a place without one. That can move the vector's contents, so don't keep
// an earlier reference across a call for a new place.
DecorateItemData& DecorateManager::Offer(int area) {
    const auto found = std::ranges::find(data.area_decroteDataList, area, &DecorateItemData::areaId);
    if (found != data.area_decroteDataList.end()) return *found;
    return data.area_decroteDataList.emplace_back(area);
}

const std::vector<DecorateSingData>& DecorateManager::Of(int area) { return Offer(area).decorateSingDatas; }

void DecorateManager::Pass(int seconds) {
    data.lastTime -= seconds;
    // A long absence causes one redraw, not several: with 10 seconds left and 5000 passed, the
    // countdown simply restarts in full.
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
    // The second draw is among the chosen pieces only and uses their adWeight, so at most one
    // offer of a place costs a video.
    for (Candidate& each : drawn) each.Weight = each.piece->adWeight;
    const int forVideo = RandomHelper::GetRandomWeight(drawn)->piece->id;
    std::ranges::find(offer.decorateSingDatas, forVideo, &DecorateSingData::decorateId)->buyType = 1;
}

void DecorateManager::OnAdded(int piece) {
    // The first place gets its other offers together with the gift, and from then on the timer runs.
    if (piece == giftPiece) return DrawAll();
    DecorateItemData& offer = Offer(TableOf<DecorateConfig>().Find(piece)->type);
    std::erase_if(offer.decorateSingDatas, [&](const DecorateSingData& each) { return each.decorateId == piece; });
    onChanged();
}

}  // namespace parking
