#pragma once
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "framework/pools/object_pool.h"

#include <functional>
#include <string>

namespace framework {

/// Copies of templates that are shown and hidden often: pieces of a board, rows of a list, flying coins.
///
///     pool.CreateObjectPool("NormalPool", 50, 10, &board);
///     Ref<Object> tube = co_await pool.Spawn("Tube");
///     pool.UnSpawn(tube);
class NormalPool : public Tracked {
public:
    using Loader = std::function<Task<Ref<Object>>(std::string name)>;

    /// Free copies wait hidden under the root. New ones come from the content unless another loader is given.
    void CreateObjectPool(std::string name, int capacity, float expireTime, Object* root, Loader loader = {});
    /// With every copy, also those in use, and the root.
    void DestroyObjectPool();

    /// A free copy, active under the parent that it last had, or a new one. None when the template can't be loaded.
    Task<Ref<Object>> Spawn(std::string name);
    /// The callback gets the copy: at once when one is free. It isn't called when the template can't be loaded.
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
