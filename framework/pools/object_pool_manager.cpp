/*
 * Owns the pools in the order of their creation and keeps their names unique. Creating and
 * destroying go by name, while clearing works through a list sorted by priority. Update() passes
 * real time on, so pools also expire objects while the game's time stands still.
 */
#include "framework/pools/object_pool_manager.h"

#include "framework/exception.h"

#include <algorithm>

namespace framework {

ObjectPool& ObjectPoolManager::CreateObjectPool(std::string name, const ObjectPool::Options& options) {
    if (GetObjectPool(name)) throw GameFrameException("Already exist object pool '{}'.", name);
    // Each pool is allocated separately, so the reference stays valid when the vector grows.
    return *pools.emplace_back(new ObjectPool(std::move(name), options));
}

ObjectPool* ObjectPoolManager::GetObjectPool(std::string_view name) const {
    for (const auto& pool : pools)
        if (pool->Name == name) return pool.get();
    return nullptr;
}

bool ObjectPoolManager::DestroyObjectPool(std::string_view name) {
    const auto found = std::ranges::find_if(pools, [name](const auto& pool) { return pool->Name == name; });
    if (found == pools.end()) return false;
    // Moved out, not destroyed, because `name` may be a view of the pool's own Name, as in
    // Shutdown(). Once erased, the pool can't be found by name while its objects are released.
    const Owned<ObjectPool> pool = std::move(*found);
    pools.erase(found);
    pool->Vanish();  // objects still in use can't be returned any more
    pool->Shutdown();
    return true;
}

std::vector<ObjectPool*> ObjectPoolManager::GetAllObjectPools() const {
    std::vector<ObjectPool*> all;
    for (const auto& pool : pools) all.push_back(pool.get());
    // Stable, so pools of equal priority keep the order of their creation.
    std::ranges::stable_sort(all, {}, &ObjectPool::Priority);
    return all;
}

void ObjectPoolManager::Release() {
    for (ObjectPool* pool : GetAllObjectPools()) pool->Release();
}

void ObjectPoolManager::ReleaseAllUnused() {
    for (ObjectPool* pool : GetAllObjectPools()) pool->ReleaseAllUnused();
}

void ObjectPoolManager::Update(float, float realSeconds) {
    // An index stays usable if a pool is added during an update, whereas growth of the vector
    // would invalidate an iterator.
    for (size_t i = 0; i < pools.size(); ++i) pools[i]->Update(realSeconds);
}

void ObjectPoolManager::Shutdown() {
    while (!pools.empty()) DestroyObjectPool(pools.front()->Name);
}

}  // namespace framework
