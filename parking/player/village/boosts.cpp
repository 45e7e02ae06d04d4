/*
 * Runs two records side by side: BuffManager holds the boosts that are active, and
 * StimulateManager how often each boost was used and how long it must rest. Neither reads the
 * clock to count down; both rely on Pass being called with the elapsed seconds. The handlers
 * onChanged and onRested tell others when to look again.
 */
#include "parking/player/village/boosts.h"

#include "framework/language/lang_module.h"
#include "parking/base/tables/setting_config.h"
#include "parking/player/village/village_time.h"

#include <algorithm>

namespace parking {

namespace {

// Points to the settings instead of copying them, so each use reads the current value. The rows of
// the table below must follow the numbers of Boost, which serve as index.
struct BoostRule {
    int SettingConfig::*seconds, SettingConfig::*uses, SettingConfig::*rest;
};
/// The duration of GoldAtOnce is never used.
constexpr BoostRule rules[] = {
    {&SettingConfig::GainAdditionBuffKeepTime, &SettingConfig::GainVideoClickMax, &SettingConfig::GainVideoClickCD},
    {&SettingConfig::CoolingReduceBuffKeepTime, &SettingConfig::CoolingVideoClickMax,
     &SettingConfig::CoolingVideoClickCD},
    {&SettingConfig::CoolingReduceBuffKeepTime, &SettingConfig::GoldAddVideoClickMax,
     &SettingConfig::GoldAddVideoClickCD},
};
// Works in two steps: `which` selects a column of the rule, and the member pointer found there
// selects the field of the settings.
int Value(Boost boost, int SettingConfig::* BoostRule::* which) { return Setting().*(rules[int(boost)].*which); }

}  // namespace

// ---- active boosts

std::string BuffManager::Explain(Boost boost) {
    const auto explain = [](std::string_view text, int percent) {
        return LangModule::GetFormat(text, {std::to_string(percent)});
    };
    // GoldAtOnce has no text and ends at the empty string below.
    switch (boost) {
        case Boost::MoreGold: return explain("KELPS_MainUI_Buff1Explain", Setting().BuffProductX);
        case Boost::LessWaiting: return explain("KELPS_MainUI_Buff2Explain", Setting().BuffCDX);
        case Boost::GoldAtOnce: break;
    }
    return "";
}

void BuffManager::OnSave() {
    // The texts are rebuilt on each save, so they follow the current language and settings.
    for (BuffData& buff : data.buffDatas) buff.buffExplain = Explain(Boost(buff.buffType));
    data.exitTime = VillageTime::Now();
    VillageRecord::OnSave();
}

int BuffManager::Left(Boost boost) const {
    const auto found = std::ranges::find(data.buffDatas, int(boost), &BuffData::buffType);
    return found == data.buffDatas.end() ? 0 : std::max(found->Left(), 0);
}

void BuffManager::Add(Boost boost) {
    auto found = std::ranges::find(data.buffDatas, int(boost), &BuffData::buffType);
    // Inserting can move the list in memory, so the iterator has to be replaced by the one that
    // insert returns.
    if (found == data.buffDatas.end()) found = data.buffDatas.insert(found, {.buffType = int(boost)});
    // A boost that is still active is extended: with a duration of 600, another Add raises
    // totalTime by 600 and leaves afterTime alone.
    found->totalTime += Value(boost, &BoostRule::seconds);
    onChanged();
}

void BuffManager::Pass(int seconds) {
    if (data.buffDatas.empty()) return;
    for (BuffData& buff : data.buffDatas) buff.afterTime += seconds;
    // Expired boosts are removed, so the next Add starts with a new record.
    std::erase_if(data.buffDatas, [](const BuffData& buff) { return buff.Left() <= 0; });
    onChanged();
}

// ---- videos for boosts

void StimulateManager::OnSave() {
    data.exitTime = VillageTime::Now();
    VillageRecord::OnSave();
}

const StimulateData* StimulateManager::Find(Boost boost) const {
    const auto found = std::ranges::find(data.datas, int(boost), &StimulateData::stimulateType);
    return found == data.datas.end() ? nullptr : &*found;
}

bool StimulateManager::IsOffered(Boost boost) const {
    const StimulateData* record = Find(boost);
    // A boost without a record has not been used yet, so it is offered.
    return !record || (record->curCoolingTime <= 0 && record->curClickCount < record->maxClickCount);
}

bool StimulateManager::Use(Boost boost) {
    const int rest = Value(boost, &BoostRule::rest);
    // Lets this method share the const Find. Changing the record is allowed, since the method
    // itself isn't const.
    auto* record = const_cast<StimulateData*>(Find(boost));
    if (!record) record = &data.datas.emplace_back(int(boost), Value(boost, &BoostRule::uses), rest);
    if (record->curCoolingTime > 0) return false;
    record->curCoolingTime = rest;
    ++record->curClickCount;
    return true;
}

void StimulateManager::Pass(int seconds) {
    bool hasRested = false;
    for (StimulateData& record : data.datas) {
        // Skipping rested boosts ensures that onRested is called only when a rest ends in this
        // call. With 30 seconds left, passing 45 gives 0 and counts as ended.
        if (record.curCoolingTime <= 0) continue;
        record.curCoolingTime = std::max(record.curCoolingTime - seconds, 0);
        hasRested |= record.curCoolingTime == 0;
    }
    if (hasRested) onRested();
}

void StimulateManager::BeginDay() {
    // Only the uses start again. A rest that is under way continues into the new day.
    for (StimulateData& record : data.datas) record.curClickCount = 0;
    onRested();
}

}  // namespace parking
