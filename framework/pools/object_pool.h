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

/// Something that is used again instead of being made anew, with its pool's notes on it.
class ObjectBase : public Tracked {
public:
    ObjectBase(std::string name, Ref<Tracked> target) : Name(std::move(name)), Target(target) {}

    const std::string Name;
    const Ref<Tracked> Target;
    bool Locked = false;     ///< never given up
    int Priority = 0;        ///< lower ones are given up first
    double LastUseTime = 0;  ///< on the steady clock

    virtual void OnSpawn() {}
    virtual void OnUnspawn() {}
    /// The pool gives it up.
    virtual void Release() = 0;
};

/// Objects that wait under a name to be used again. Those that are too many or have waited too long are given up: when
/// one comes or returns, when a limit changes, and from time to time.
class ObjectPool : public Tracked {
public:
    struct Options {
        int capacity = INT_MAX;
        float expireTime = FLT_MAX;  ///< seconds
        int priority = 0;
        bool allowMultiSpawn = false;
    };
    ObjectPool(std::string name, const Options& options)
        : Name(std::move(name)),
          Priority(options.priority),
          AutoReleaseInterval(options.expireTime),
          options(options) {}

    const std::string Name;
    int Priority;               ///< of several pools the lower ones are cleared first
    float AutoReleaseInterval;  ///< seconds after which it looks for what has waited too long

    void Register(Owned<ObjectBase> object, bool isSpawned);
    /// The first free one of that name; none when all are in use.
    ObjectBase* Spawn(std::string_view name = "");
    bool CanSpawn(std::string_view name = "") { return FindFree(name) != nullptr; }
    /// By what the object stands for, which may be destroyed by now.
    void Unspawn(const Ref<Tracked>& target);

    void SetLocked(const Ref<Tracked>& target, bool isLocked);
    void SetPriority(const Ref<Tracked>& target, int priority);
    void SetCapacity(int capacity);
    void SetExpireTime(float seconds);

    /// Gets all that may go, and leaves in the list what shall go. Told how many are too many, and when those were last
    /// used that have waited too long.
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
    /// Gives everything up, also what is in use.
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
