/*
 * Keeps one record for each place of the village and moves it from closed to open to built, after
 * which it alternates between a batch being made and one waiting to be collected. Build and Add
 * both end in Put, which appends the piece, requests a save and tells the listeners. Pass takes
 * elapsed seconds and turns a running batch into gold; Collect pays that out and restarts the
 * countdown. The stored countdown ignores boosts, which are applied whenever a duration or a batch
 * is computed.
 */
#include "parking/player/village/build_areas.h"

#include "parking/base/tables/setting_config.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/village_purse.h"

#include <algorithm>

namespace parking {

namespace {

int Percent(int part, int whole) { return whole == 0 ? 0 : part * 100 / whole; }
// lastTime counts down from the full productTime: with 600 in the settings and 450 left, 150
// seconds have elapsed.
int Elapsed(const BuildAreaItemData& area) { return Setting().productTime - area.lastTime; }

}  // namespace

bool BuildAreaItemData::Has(int piece) const { return std::ranges::find(DecorateId, piece) != DecorateId.end(); }

// The first row of the table starts open and the others closed. Existing records keep their state,
// so calling this again adds nothing.
void BuildAreaManager::Prepare() {
    bool isFirst = true;
    for (const AreaConfig& row : TableOf<AreaConfig>()) {
        if (!Find(row.id))
            data.buildAreaItemDatas.push_back({.id = row.id,
                                               .UnlockState = int(isFirst ? AreaState::Open : AreaState::Closed),
                                               .lastTime = Setting().productTime});
        isFirst = false;
    }
}

BuildAreaItemData* BuildAreaManager::Find(int area) {
    const auto found = std::ranges::find(data.buildAreaItemDatas, area, &BuildAreaItemData::id);
    return found == data.buildAreaItemDatas.end() ? nullptr : &*found;
}

const BuildAreaItemData& BuildAreaManager::Area(int area) const {
    static const BuildAreaItemData unknown;
    const BuildAreaItemData* found = const_cast<BuildAreaManager*>(this)->Find(area);
    return found ? *found : unknown;
}

void BuildAreaManager::Change(int area) {
    DataManagerPool::Instance().SaveSoon();
    onChanged(area);
}

// ---- actions of the player

void BuildAreaManager::Open(int id) {
    BuildAreaItemData* area = Find(id);
    if (!area || area->State() != AreaState::Closed) return;
    area->Set(AreaState::Open);
    Change(id);
}

void BuildAreaManager::OpenUpTo(int level) {
    for (const AreaConfig& row : TableOf<AreaConfig>())
        if (level >= row.unlockLevel) Open(row.id);
}

bool BuildAreaManager::Build(int id) {
    BuildAreaItemData* area = Find(id);
    const DecorateConfig* house = HouseOf(id);
    // These checks come before Spend, because it takes the gold and nothing here would give it
    // back.
    if (!area || !house || area->State() != AreaState::Open) return false;
    if (!VillagePurse().Spend(house->price)) return false;
    area->Set(AreaState::Built);
    Put(*area, *house);
    return true;
}

void BuildAreaManager::Put(BuildAreaItemData& area, const DecorateConfig& piece) {
    // The piece must be in the list before Batch runs, which sums the output of the listed pieces.
    area.DecorateId.push_back(piece.id);
    // The first batch of a new house is ready.
    if (area.DecorateId.size() == 1) area.addupMoney = Batch(area.id);
    Change(area.id);
    onAdded(piece.id);
}

bool BuildAreaManager::Add(const DecorateConfig& piece, bool isPaid) {
    if (!Area(piece.type).IsBuilt() || !CanOffer(piece)) return false;
    if (!isPaid && !VillagePurse().Spend(piece.price)) return false;
    // Find can't return null here: an unknown place has already failed IsBuilt, as its substitute
    // record is closed.
    Put(*Find(piece.type), piece);
    return true;
}

int BuildAreaManager::Collect(int id) {
    BuildAreaItemData* area = Find(id);
    if (!area || !area->IsBuilt() || area->IsMaking()) return 0;
    const int gold = std::exchange(area->addupMoney, 0);
    area->Set(AreaProductState::Making);
    area->lastTime = Setting().productTime;
    VillagePurse().Earn(gold);
    Change(id);
    return gold;
}

bool BuildAreaManager::CanOffer(const DecorateConfig& piece) const {
    const BuildAreaItemData& area = Area(piece.type);
    return !area.Has(piece.id) && (piece.preDecorateId == 0 || area.Has(piece.preDecorateId));
}

bool BuildAreaManager::IsComplete(int area) const { return Area(area).DecorateId.size() >= PiecesOf(area).size(); }

const DecorateConfig* BuildAreaManager::NextHouse() const {
    const DecorateConfig* cheapest = nullptr;
    for (const AreaConfig& row : TableOf<AreaConfig>()) {
        // Places only open when the player enters the village.
        const AreaState state = Area(row.id).State();
        const bool canBuild =
            state == AreaState::Open || (state == AreaState::Closed && row.unlockLevel <= CurrentLevel());
        const DecorateConfig* house = canBuild ? HouseOf(row.id) : nullptr;
        // The strict comparison keeps the earlier row when two houses cost the same.
        if (house && (!cheapest || house->price < cheapest->price)) cheapest = house;
    }
    return cheapest;
}

// ---- gold

int BuildAreaManager::Output(int area) const {
    int sum = 0;
    for (const int piece : Area(area).DecorateId)
        if (const DecorateConfig* row = TableOf<DecorateConfig>().Find(piece)) sum += row->output;
    return sum;
}

int BuildAreaManager::Batch(int area) const {
    const int more = Buffs().Runs(Boost::MoreGold) ? Setting().BuffProductX : 0;
    // Dividing last loses the least to rounding: an output of 15 with a bonus of 50 percent gives
    // 15 * 150 / 100 = 22.
    return Output(area) * (100 + more) / 100;
}

int BuildAreaManager::OutputOfAll() const {
    int sum = 0;
    for (const BuildAreaItemData& area : Areas()) sum += area.IsBuilt() ? Output(area.id) : 0;
    return sum;
}

int BuildAreaManager::BatchSeconds() {
    const int less = Buffs().Runs(Boost::LessWaiting) ? Setting().BuffCDX : 0;
    return Setting().productTime * (100 - less) / 100;
}

// When a boost starts, more time may have elapsed than the shorter batch needs: 300 - 400 becomes
// 0 until the next Pass finishes it. Once a batch is ready, Pass has reset the countdown, so the
// result is a full duration.
int BuildAreaManager::SecondsLeft(int area) const { return std::max(BatchSeconds() - Elapsed(Area(area)), 0); }

float BuildAreaManager::Share(int area) const {
    if (!Area(area).IsMaking()) return 1;
    return std::clamp(float(Elapsed(Area(area))) / float(std::max(BatchSeconds(), 1)), 0.f, 1.f);
}

int BuildAreaManager::PercentReady() const {
    const auto built = std::ranges::count_if(Areas(), &BuildAreaItemData::IsBuilt);
    const auto making = std::ranges::count_if(Areas(), &BuildAreaItemData::IsMaking);
    // IsMaking implies a house, so the difference counts the ready places. Both percentages round
    // down: with 3 houses and 1 making, they are 66 and 33.
    return Percent(int(built - making), int(built));
}

int BuildAreaManager::PercentMaking() const {
    const auto built = std::ranges::count_if(Areas(), &BuildAreaItemData::IsBuilt);
    return Percent(int(std::ranges::count_if(Areas(), &BuildAreaItemData::IsMaking)), int(built));
}

void BuildAreaManager::Pass(int seconds) {
    for (BuildAreaItemData& area : data.buildAreaItemDatas) {
        if (!area.IsMaking()) continue;
        area.lastTime -= std::min(seconds, area.lastTime);
        // Compares with the boosted duration instead of waiting for lastTime to reach 0. With a
        // productTime of 600 and a boost of 50 percent, a batch is ready once lastTime is 300 or
        // less. Mere progress notifies the listeners but requests no save.
        if (Elapsed(area) < BatchSeconds()) {
            onChanged(area.id);
            continue;
        }
        area.lastTime = Setting().productTime;
        area.Set(AreaProductState::Ready);
        area.addupMoney += Batch(area.id);
        Change(area.id);
    }
}

}  // namespace parking
