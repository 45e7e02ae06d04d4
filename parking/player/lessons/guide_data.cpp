/*
 * Moves tutorial steps through the states Lock, Active, Runing and Over. The table holds the
 * conditions, the saved records the progress. Open activates locked steps whose condition is met,
 * Begin marks a step as shown, and Finish ends it and opens its successors. Prepare comes first,
 * because it brings the records in line with the table.
 */
#include "parking/player/lessons/guide_data.h"

#include <algorithm>

namespace parking {

void GuideManager::Prepare() {
    // Drops records of steps that are no longer in the table.
    std::erase_if(data.datas, [](const GuideData& each) { return !TableOf<GuideConfig>().Find(each.SID); });
    for (const GuideConfig& row : TableOf<GuideConfig>()) Record(row.id);
    for (const GuideConfig& last : TableOf<GuideConfig>()) {
        if (last.isFocus != 1) continue;
        // The focus step decides for its whole tutorial: if it is over, later steps count as done
        // too, and if not, even finished steps are locked again. Tutorials without a focus step
        // keep their states.
        const GuideState state = IsOver(last.id) ? GuideState::Over : GuideState::Lock;
        for (const GuideConfig& row : TableOf<GuideConfig>())
            if (row.guideList == last.guideList) Record(row.id).state = int(state);
    }
}

// A new record has state 0, which is Lock. The reference points into the vector, so adding another
// record can invalidate it.
GuideData& GuideManager::Record(int step) {
    const auto found = std::ranges::find(data.datas, step, &GuideData::SID);
    return found == data.datas.end() ? data.datas.emplace_back(step) : *found;
}

GuideState GuideManager::StateOf(int step) const {
    // No step has to come before: rows with openArgs1 = 0 can start at the first OnStepOver.
    if (step == 0) return GuideState::Over;
    const auto found = std::ranges::find(data.datas, step, &GuideData::SID);
    return found == data.datas.end() ? GuideState::Lock : GuideState(found->state);
}

// An unfinished step doesn't count if it waits for an event or a game part itself, or if its
// tutorial's first step does and is still locked.
bool GuideManager::IsAllOver() const {
    return std::ranges::all_of(TableOf<GuideConfig>(), [&](const GuideConfig& row) {
        return IsOver(row.id) || GuideOpening(row.openType) != GuideOpening::StepOver || IsWaiting(row.guideList);
    });
}

bool GuideManager::IsWaiting(int lesson) const {
    const GuideConfig* first =
        TableOf<GuideConfig>().First([&](const GuideConfig& row) { return row.guideList == lesson; });
    return first && GuideOpening(first->openType) != GuideOpening::StepOver && StateOf(first->id) == GuideState::Lock;
}

const GuideConfig* GuideManager::Current() const {
    return TableOf<GuideConfig>().First([&](const GuideConfig& row) {
        const GuideState state = StateOf(row.id);
        return state == GuideState::Active || state == GuideState::Runing;
    });
}

void GuideManager::Open(GuideOpening opening, std::string_view name, int part) {
    for (const GuideConfig& row : TableOf<GuideConfig>()) {
        if (StateOf(row.id) != GuideState::Lock || GuideOpening(row.openType) != opening) continue;
        const bool isMeant = opening == GuideOpening::StepOver ? IsOver(row.openArgs1)
                             : opening == GuideOpening::Event  ? row.openArgs2 == name
                                                               : row.openArgs1 == part;
        if (isMeant) Record(row.id).state = int(GuideState::Active);
    }
    // Called even if no step was activated, so listeners must ask Current.
    onChanged();
}

void GuideManager::Begin(int step) {
    Record(step).state = int(GuideState::Runing);
    DataManagerPool::Instance().SaveSoon();
    onChanged();
}

// Finishes the current step first, so its successors open before the steps that wait for this
// event.
void GuideManager::OnEvent(std::string_view name) {
    const GuideConfig* step = Current();
    if (step && step->End() == GuideEnd::Event && step->overArgs1 == name) Finish(step->id);
    Open(GuideOpening::Event, name, 0);
}

void GuideManager::Finish(int step) {
    // Must be set before OnStepOver, which opens the steps whose predecessor is over.
    Record(step).state = int(GuideState::Over);
    DataManagerPool::Instance().SaveSoon();
    OnStepOver();
}

void GuideManager::FinishAll() {
    for (GuideData& each : data.datas) each.state = int(GuideState::Over);
    DataManagerPool::Instance().SaveSoon();
    onChanged();
}

}  // namespace parking
