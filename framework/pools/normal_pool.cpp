/*
 * Wraps an ObjectPool whose entries are copies of templates, registered under the template's name.
 * Spawn() takes a free copy or awaits the loader and registers the result; UnSpawn() hides a copy
 * under the root until its next use. CreateObjectPool() must come first. As loading takes time,
 * the pool may be gone when a copy arrives, and the code after the wait allows for that.
 */
#include "framework/pools/normal_pool.h"

#include "framework/exception.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/resources/asset_bundle_module.h"

namespace framework {

namespace {
/// A copy that returns to its last parent when it is reused.
class PooledCopy : public ObjectBase {
public:
    PooledCopy(std::string name, Object& copy, Ref<Object> root)
        : ObjectBase(std::move(name), &copy), copy(&copy), root(root) {}

    void OnSpawn() override {
        if (!copy) return;
        // Empty for a new copy, which is only activated and stays where the loader put it.
        if (lastParent) copy->SetParent(lastParent.Get());
        copy->SetActive(true);
    }
    void OnUnspawn() override {
        if (!copy) return;
        // Must be read before the copy moves to the root, or it would later return there.
        lastParent = copy->Parent();
        copy->SetActive(false);
        copy->SetParent(root.Get());
    }
    void Release() override {
        if (copy) copy->Destroy();
    }

    const Ref<Object> copy;

private:
    const Ref<Object> root;
    Ref<Object> lastParent;
};
}  // namespace

void NormalPool::CreateObjectPool(std::string name, int capacity, float expireTime, Object* newRoot, Loader newLoader) {
    pool = &GameFrameEntry::GetModule<ObjectPoolManager>().CreateObjectPool(
        std::move(name), {.capacity = capacity, .expireTime = expireTime});
    root = newRoot;
    loader = std::move(newLoader);
    if (!loader) loader = AssetbundleModule::LoadPrefab;
}

void NormalPool::DestroyObjectPool() {
    // Covers the spawns with a callback. Those awaited by a caller go on, and find the pool gone
    // after loading.
    tasks.Cancel();
    if (pool) GameFrameEntry::GetModule<ObjectPoolManager>().DestroyObjectPool(pool->Name);
    if (root) root->Destroy();
}

Task<Ref<Object>> NormalPool::Spawn(std::string name) {
    if (!pool) throw GameFrameException("Object pool is invalid.");
    if (ObjectBase* free = pool->Spawn(name)) co_return static_cast<PooledCopy*>(free)->copy;
    const Ref<NormalPool> self(this);
    const Ref<Object> copy = co_await loader(name);
    if (!copy) co_return nullptr;
    // Tests `self` first, because `pool` is a member and can't be read once this object is
    // destroyed. Registering the copy as spawned keeps it from being released by the check that
    // Register() makes at its end.
    if (self && pool)
        pool->Register(Owned<ObjectBase>(new PooledCopy(name, *copy.Get(), root)), true);
    else
        copy->Destroy();
    co_return copy;
}

void NormalPool::Spawn(std::string name, std::function<void(Object&)> onSpawned) {
    tasks.Run(&NormalPool::SpawnFor, this, std::move(name), std::move(onSpawned));
}

// Takes its parameters by value, so that they live in the coroutine while it waits.
Task<> NormalPool::SpawnFor(std::string name, std::function<void(Object&)> onSpawned) {
    const Ref<Object> copy = co_await Spawn(std::move(name));
    if (copy && onSpawned) onSpawned(*copy.Get());
}

void NormalPool::UnSpawn(const Ref<Object>& copy) {
    // After the pool is destroyed, returning a copy does nothing. While it exists, a copy it
    // doesn't know makes it throw.
    if (pool) pool->Unspawn(copy);
}

}  // namespace framework
