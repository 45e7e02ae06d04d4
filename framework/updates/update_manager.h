#pragma once
#include "engine/core/delegate.h"
#include "framework/updates/singleton_component.h"

#include <vector>

namespace framework {

/// Runs callbacks every frame, and tasks that belong to no screen. Everything ends when the player leaves the game.
///
///     UpdateManager::AddHandle(Bind<&Wheel::Turn>(this));
///     UpdateManager::Instance().tasks.Run(&CallLater, seconds);
class UpdateManager : public Component, public SingletonComponent<UpdateManager> {
public:
    static constexpr std::string_view ObjectName = "UpdateManager";
    using UpdateHandle = Delegate<void()>;

    /// Adds a callback that runs every frame, and returns an id for RemoveHandleById. If another such callback adds it,
    /// it first runs in the next frame.
    static int AddHandle(UpdateHandle handle) { return Instance().Add(Instance().normal, std::move(handle)); }
    /// Adds a callback that runs every frame before all those added with AddHandle. Returns an id for RemoveHandleById.
    static int AddForceHandle(UpdateHandle handle) { return Instance().Add(Instance().first, std::move(handle)); }
    /// Adds a callback that runs 50 times a second. Returns an id for RemoveHandleById.
    static int AddFixedHandle(UpdateHandle handle) { return Instance().Add(Instance().fixed, std::move(handle)); }

    /// Removes a callback at the beginning of the next frame. If it was added several times, only one of them is
    /// removed, even if this is called repeatedly before.
    static void RemoveHandle(const UpdateHandle& handle);
    static void RemoveHandleById(int id);

    bool isPause = false;  ///< while true, no callbacks are called

private:
    struct Entry {
        int id;
        UpdateHandle handle;
    };
    using List = std::vector<Entry>;

    int Add(List& list, UpdateHandle handle);
    bool IsUsed(int id) const;
    void ApplyRemovals();
    static bool Remove(List& list, const UpdateHandle& handle);
    void Call(const List& list);

    void Step(float seconds) override;
    void FixedStep(float seconds) override;

    List first, normal, fixed;
    std::vector<int> removedIds;
    std::vector<UpdateHandle> removedHandles;
    int lastId = 0;
    bool hasDead = false;
};

}  // namespace framework
