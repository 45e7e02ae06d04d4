#pragma once
#include "framework/modules/game_frame_module.h"
#include "framework/pools/object_pool.h"

namespace framework {

/// Creates and updates the object pools, and finds them by name.
class ObjectPoolManager : public GameFrameModule {
public:
    int Priority() const override { return 70; }

    ObjectPool& CreateObjectPool(std::string name, const ObjectPool::Options& options = {});
    ObjectPool* GetObjectPool(std::string_view name) const;
    /// Destroys a pool and its objects. Returns false if there is no pool of that name.
    bool DestroyObjectPool(std::string_view name);
    /// Returns all pools, in the order in which they are cleared.
    std::vector<ObjectPool*> GetAllObjectPools() const;

    void Release();
    void ReleaseAllUnused();

    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

private:
    std::vector<Owned<ObjectPool>> pools;
};

}  // namespace framework
