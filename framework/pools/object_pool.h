#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <algorithm>
#include <cfloat>
#include <climits>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// A reusable object, with the data that its pool keeps about it.
class ObjectBase : public Tracked {
public:
    ObjectBase(std::string name, Ref<Tracked> target) : Name(std::move(name)), Target(target) {}

    const std::string Name;
    const Ref<Tracked> Target;
    bool Locked = false;     ///< true: kept until the pool is shut down
    int Priority = 0;        ///< objects with a lower priority are released first
    double LastUseTime = 0;  ///< seconds on the steady clock

    virtual void OnSpawn() {}
    virtual void OnUnspawn() {}
    /// Called when the pool discards the object.
    virtual void Release() = 0;
};

/// Keeps named objects for reuse. Objects that exceed the capacity or haven't been used for long are released: when an
/// object is added or returned, when a limit changes, and at intervals.
class ObjectPool : public Tracked {
public:
    struct Options {
        int capacity = INT_MAX;
        float expireTime = FLT_MAX;  ///< seconds after which an unused object is released
        int priority = 0;
        bool allowMultiSpawn = false;
    };
    ObjectPool(std::string name, const Options& options)
        : Name(std::move(name)),
          Priority(options.priority),
          AutoReleaseInterval(options.expireTime),
          options(options) {}

    const std::string Name;
    int Priority;               ///< pools with a lower priority are cleared first
    float AutoReleaseInterval;  ///< seconds between the checks for expired objects

    void Register(Owned<ObjectBase> object, bool isSpawned);
    /// Returns the first free object of that name, or nullptr if all are in use.
    ObjectBase* Spawn(std::string_view name = "");
    bool CanSpawn(std::string_view name = "") { return FindFree(name) != nullptr; }
    /// Returns an object to the pool. It is found by its target, which may already be destroyed.
    void Unspawn(const Ref<Tracked>& target);

    void SetLocked(const Ref<Tracked>& target, bool isLocked);
    void SetPriority(const Ref<Tracked>& target, int priority);
    void SetCapacity(int capacity);
    void SetExpireTime(float seconds);

    /// Chooses which unused objects are released, by removing all others from `candidates`. `surplus` objects exceed
    /// the pool's capacity. Those last used at the time `expired` or before have been unused for too long.
    using ReleaseFilter = std::function<void(std::vector<ObjectBase*>& candidates, int surplus, double expired)>;
    void Release() { Release(Count() - options.capacity); }
    void Release(int surplus, const ReleaseFilter& filter = ChooseOldest);
    void ReleaseAllUnused();

    int Count() const { return int(entries.size()); }
    int CanReleaseCount() const { return int(std::ranges::count_if(entries, &Entry::MayGo)); }

    struct ObjectInfo {
        std::string Name;
        bool Locked;
        int Priority;
        double LastUseTime;
        int SpawnCount;
    };
    std::vector<ObjectInfo> GetAllObjectInfos() const;

    void Update(float realSeconds);
    /// Releases all objects, also those in use.
    void Shutdown();

private:
    struct Entry {
        Owned<ObjectBase> object;
        int uses = 0;
        bool MayGo() const { return uses == 0 && !object->Locked; }
    };

    static void ChooseOldest(std::vector<ObjectBase*>& candidates, int surplus, double expired);
    Entry* FindFree(std::string_view name);
    Entry& Find(const Ref<Tracked>& target);
    void GiveUp(const ObjectBase* object);

    std::vector<Entry> entries;
    Options options;
    float sinceRelease = 0;
};

}  // namespace framework
