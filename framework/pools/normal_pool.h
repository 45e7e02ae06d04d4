#pragma once
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "framework/pools/object_pool.h"

#include <functional>
#include <string>

namespace framework {

/// A pool for copies of templates that are often shown and hidden: pieces of a board, rows of a list, flying coins.
///
///     pool.CreateObjectPool("NormalPool", 50, 10, &board);
///     Ref<Object> tube = co_await pool.Spawn("Tube");
///     pool.UnSpawn(tube);
class NormalPool : public Tracked {
public:
    using Loader = std::function<Task<Ref<Object>>(std::string name)>;

    /// Creates the pool. Unused copies are hidden under `root`, and destroyed after `expireTime` seconds, or earlier if
    /// the pool has more than `capacity` copies. `loader` creates new copies; by default they are loaded from the
    /// content.
    void CreateObjectPool(std::string name, int capacity, float expireTime, Object* root, Loader loader = {});
    /// Destroys the pool with all copies, also those in use, and the root.
    void DestroyObjectPool();

    /// Returns a free copy, active and under its last parent, or a new one. Returns nullptr if the template can't be
    /// loaded.
    Task<Ref<Object>> Spawn(std::string name);
    /// Passes a copy to the callback, immediately if one is free. Doesn't call back if the template can't be loaded.
    void Spawn(std::string name, std::function<void(Object&)> onSpawned);
    void UnSpawn(const Ref<Object>& copy);

private:
    Task<> SpawnFor(std::string name, std::function<void(Object&)> onSpawned);

    Ref<ObjectPool> pool;
    Ref<Object> root;
    Loader loader;
    TaskScope tasks;
};

}  // namespace framework
