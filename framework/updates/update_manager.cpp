/*
 * Keeps three lists of callbacks and, unless paused, calls `first` and then `normal` in each Step
 * and `fixed` in each FixedStep. Removals are only noted and take effect at the start of the next
 * unpaused Step, so no list shrinks while Call walks through it.
 */
#include "framework/updates/update_manager.h"

#include <algorithm>
#include <climits>

namespace framework {

int UpdateManager::Add(List& list, UpdateHandle handle) {
    // After INT_MAX the ids start again at 1 and skip those still in use in one of the lists.
    do lastId = lastId == INT_MAX ? 1 : lastId + 1;
    while (IsUsed(lastId));
    list.push_back({lastId, std::move(handle)});
    return lastId;
}

bool UpdateManager::IsUsed(int id) const {
    const auto holds = [id](const List& list) { return std::ranges::find(list, id, &Entry::id) != list.end(); };
    return holds(first) || holds(normal) || holds(fixed);
}

void UpdateManager::RemoveHandle(const UpdateHandle& handle) {
    auto& removed = Instance().removedHandles;
    if (std::ranges::find(removed, handle) == removed.end()) removed.push_back(handle);
}

void UpdateManager::RemoveHandleById(int id) { Instance().removedIds.push_back(id); }

void UpdateManager::ApplyRemovals() {
    const auto isGone = [this](const Entry& entry) {
        return !entry.handle || std::ranges::find(removedIds, entry.id) != removedIds.end();
    };
    if (hasDead || !removedIds.empty())
        for (List* list : {&first, &normal, &fixed}) std::erase_if(*list, isGone);
    for (const UpdateHandle& handle : removedHandles) {
        // Takes at most one entry from the two frame lists, looking in `normal` first, and one
        // from `fixed`.
        if (!Remove(normal, handle)) Remove(first, handle);
        Remove(fixed, handle);
    }
    removedIds.clear();
    removedHandles.clear();
    hasDead = false;
}

bool UpdateManager::Remove(List& list, const UpdateHandle& handle) {
    const auto found = std::ranges::find(list, handle, &Entry::handle);
    if (found == list.end()) return false;
    list.erase(found);
    return true;
}

void UpdateManager::Call(const List& list) {
    // The count is taken once, so callbacks added to this list meanwhile wait for the next call.
    // An index stays valid when the vector reallocates.
    for (size_t i = 0, count = list.size(); i < count; ++i) {
        const UpdateHandle handle = list[i].handle;  // copied, since the call may grow the list
        if (!handle) hasDead = true;
        handle();
    }
}

void UpdateManager::Step(float) {
    if (isPause) return;
    ApplyRemovals();
    Call(first);
    Call(normal);
}

void UpdateManager::FixedStep(float) {
    if (!isPause) Call(fixed);
}

}  // namespace framework
