/*
 * Holds objects in a list, each with a count of its uses. Spawn() raises the count and Unspawn()
 * lowers it; only entries with no use that aren't locked may be trimmed. Trimming goes through
 * Release(), where a filter picks from the candidates, and GiveUp() removes each one picked.
 * Adding, returning, a changed limit and Update() all lead there.
 */
#include "framework/pools/object_pool.h"

#include "engine/core/clock.h"
#include "framework/exception.h"
#include "framework/log/c_log.h"
#include "framework/pools/stack_pool.h"

#include <tuple>

namespace framework {

void ObjectPool::Register(Owned<ObjectBase> object, bool isSpawned) {
    if (!object) throw GameFrameException("Object is invalid.");
    ObjectBase& added = *object;
    added.LastUseTime = Clock::SteadyTime();
    entries.push_back({std::move(object), isSpawned ? 1 : 0});
    if (isSpawned) added.OnSpawn();
    // An object added as unused can leave at once: with capacity 2 and two objects in use, it is
    // the only candidate for a surplus of 1.
    Release();
}

/// Also releases unused objects whose target has been destroyed.
ObjectPool::Entry* ObjectPool::FindFree(std::string_view name) {
    const auto isFree = [&](const Entry& entry) {
        return entry.object->Name == name && (entry.uses == 0 || options.allowMultiSpawn);
    };
    while (true) {
        const auto found = std::ranges::find_if(entries, isFree);
        if (found == entries.end()) return nullptr;
        const Ref<Tracked> target = found->object->Target;
        // Tells a target that was destroyed from one that was never set: both test as null, but
        // only the latter equals an empty Ref. Objects without a target thus stay usable.
        const bool isLost = !target && target != Ref<Tracked>();
        // A lost object can have uses only with allowMultiSpawn. It is handed out rather than
        // released, as someone still holds it.
        if (!isLost || found->uses > 0) return &*found;
        // Erasing invalidates the iterator, so the search starts again. Each round removes one
        // entry, which ends the loop.
        GiveUp(found->object.get());
    }
}

ObjectBase* ObjectPool::Spawn(std::string_view name) {
    Entry* entry = FindFree(name);
    if (!entry) return nullptr;
    ++entry->uses;
    ObjectBase& object = *entry->object;
    object.LastUseTime = Clock::SteadyTime();
    object.OnSpawn();
    return &object;
}

void ObjectPool::Unspawn(const Ref<Tracked>& target) {
    Entry& entry = Find(target);
    if (entry.uses == 0) return CLog::Warning("'" + entry.object->Name + "' was returned to its pool twice");
    --entry.uses;
    ObjectBase& object = *entry.object;
    // Expiry counts from the return, not from the spawn.
    object.LastUseTime = Clock::SteadyTime();
    // Runs at each return, even if a multiply spawned object has other uses left.
    object.OnUnspawn();
    Release();
}

ObjectPool::Entry& ObjectPool::Find(const Ref<Tracked>& target) {
    const auto found = std::ranges::find_if(entries, [&](const Entry& each) { return each.object->Target == target; });
    if (found == entries.end()) throw GameFrameException("Can not find target in object pool '{}'.", Name);
    return *found;
}

void ObjectPool::SetLocked(const Ref<Tracked>& target, bool isLocked) { Find(target).object->Locked = isLocked; }
void ObjectPool::SetPriority(const Ref<Tracked>& target, int priority) { Find(target).object->Priority = priority; }

void ObjectPool::SetCapacity(int capacity) {
    if (capacity < 0) throw GameFrameException("Capacity is invalid.");
    if (std::exchange(options.capacity, capacity) != capacity) Release();
}

void ObjectPool::SetExpireTime(float seconds) {
    if (seconds < 0) throw GameFrameException("ExpireTime is invalid.");
    if (std::exchange(options.expireTime, seconds) != seconds) Release();
}

void ObjectPool::Release(int surplus, const ReleaseFilter& filter) {
    // Any release restarts the interval that Update() measures.
    sinceRelease = 0;
    // Collects the candidates first, because GiveUp() erases from `entries` and would break a loop
    // over them.
    std::vector<ObjectBase*> leaving = ListPool<ObjectBase*>::Get();
    for (const Entry& entry : entries)
        if (entry.MayGo()) leaving.push_back(entry.object.get());
    // Below capacity the surplus is negative and becomes 0, so that only expired objects go. With
    // the default expireTime, the limit lies so far in the past that nothing expires.
    filter(leaving, std::max(surplus, 0), Clock::SteadyTime() - options.expireTime);
    for (const ObjectBase* object : leaving) GiveUp(object);
    ListPool<ObjectBase*>::Release(std::move(leaving));
}

/// Chooses all expired objects, and more if the surplus is larger: those with the lowest priority and the oldest use
/// first.
void ObjectPool::ChooseOldest(std::vector<ObjectBase*>& candidates, int surplus, double expired) {
    // False sorts before true, so expired objects come first, whatever their priority. At time 100
    // with expireTime 10, the limit is 90. Take A (used 85, priority 5), B (95, 0) and C (92, 1):
    // the order is A, B, C. One has expired, so a surplus of 2 releases A and B.
    std::ranges::sort(candidates, {}, [expired](const ObjectBase* object) {
        return std::tuple(object->LastUseTime > expired, object->Priority, object->LastUseTime);
    });
    const auto old = std::ranges::count_if(
        candidates, [expired](const ObjectBase* object) { return object->LastUseTime <= expired; });
    // The surplus counts objects in use too and may exceed the candidates; without min(), resize()
    // would append null pointers.
    candidates.resize(std::min(candidates.size(), std::max(size_t(old), size_t(surplus))));
}

void ObjectPool::GiveUp(const ObjectBase* object) {
    const auto found = std::ranges::find_if(entries, [&](const Entry& each) { return each.object.get() == object; });
    if (found == entries.end()) throw GameFrameException("Can not release object which is not found.");
    // Taken out of the list before its Release() runs, so that the pool no longer contains it
    // then. The local owner keeps it alive for the log.
    const Owned<ObjectBase> released = std::move(found->object);
    entries.erase(found);
    released->Release();
    if (CLog::IsOn(LogTAG::GFDefault))
        CLog::GFDefaultLog("Object pool '" + Name + "' release '" + released->Name + "'.");
}

// The total is never less than the number of candidates, so all of them go. Locked objects stay.
void ObjectPool::ReleaseAllUnused() { Release(Count()); }

std::vector<ObjectPool::ObjectInfo> ObjectPool::GetAllObjectInfos() const {
    std::vector<ObjectInfo> infos;
    for (const auto& [object, uses] : entries)
        infos.push_back({object->Name, object->Locked, object->Priority, object->LastUseTime, uses});
    return infos;
}

void ObjectPool::Update(float realSeconds) {
    sinceRelease += realSeconds;
    if (sinceRelease >= AutoReleaseInterval) Release();
}

// Asks neither for uses nor for locks, unlike Release().
void ObjectPool::Shutdown() {
    while (!entries.empty()) GiveUp(entries.front().object.get());
}

}  // namespace framework
