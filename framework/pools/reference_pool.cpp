/*
 * Keeps cleared objects for reuse, in one queue per class, and counts what happens to them. Take()
 * hands out the one waiting longest, and Release() puts an object at the end. The public methods
 * lock the mutex around the pools and counters they share.
 */
#include "framework/pools/reference_pool.h"

#include "framework/exception.h"

namespace framework {

// Creates the pool at the first mention of a class, even by Remove(). The caller must hold the
// lock.
ReferencePool::Pool& ReferencePool::Of(const std::type_info& type) {
    const auto [pool, isNew] = pools.try_emplace(type);
    if (isNew) pool->second.info.Type = ClassName(type);
    return pool->second;
}

std::unique_ptr<IReference> ReferencePool::Take(const std::type_info& type) {
    const std::lock_guard lock(mutex);
    auto& [waiting, info] = Of(type);
    ++info.Acquired;
    ++info.Using;
    if (waiting.empty()) {
        // Counted as added although nothing exists yet: on nullptr the caller has to create the
        // object. A first Take() gives Acquired, Using and Added 1 each; its Release() brings
        // Using back to 0.
        ++info.Added;
        return nullptr;
    }
    std::unique_ptr<IReference> first = std::move(waiting.front());
    waiting.pop_front();
    return first;
}

void ReferencePool::Release(std::unique_ptr<IReference> reference) {
    if (!reference) throw GameFrameException("Reference is invalid.");
    // Done before locking, so the object's own code doesn't run while the pools are locked.
    reference->Clear();
    const std::lock_guard lock(mutex);
    auto& [waiting, info] = Of(ClassOf(*reference));
    ++info.Released;
    --info.Using;
    waiting.push_back(std::move(reference));
}

// Stocks an object that didn't come from Take(). Release() would lower Using for it, to -1 if none
// is in use.
void ReferencePool::Keep(std::unique_ptr<IReference> reference) {
    const std::lock_guard lock(mutex);
    auto& [waiting, info] = Of(ClassOf(*reference));
    ++info.Added;
    waiting.push_back(std::move(reference));
}

void ReferencePool::Remove(const std::type_info& type, int count) {
    const std::lock_guard lock(mutex);
    auto& [waiting, info] = Of(type);
    // Stops at an empty queue: a count of 5 with 3 waiting adds 3 to Removed.
    for (; count > 0 && !waiting.empty(); --count, ++info.Removed) waiting.pop_front();
}

void ReferencePool::RemoveAll() {
    const std::lock_guard lock(mutex);
    for (auto& [type, pool] : pools) {
        pool.info.Removed += int(pool.waiting.size());
        pool.waiting.clear();
    }
}

std::vector<ReferencePool::Info> ReferencePool::GetAllReferencePoolInfos() {
    const std::lock_guard lock(mutex);
    std::vector<Info> infos;
    for (const auto& [type, pool] : pools) {
        Info& info = infos.emplace_back(pool.info);
        // Filled in on the copy only, as the stored counters don't track the queue's length.
        info.Unused = int(pool.waiting.size());
    }
    return infos;
}

}  // namespace framework
