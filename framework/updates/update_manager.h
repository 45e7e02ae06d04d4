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

    /// These three return an id for RemoveHandleById. A callback added by another callback of the same kind is first
    /// called in the next step.
    static int AddHandle(UpdateHandle handle) { return Instance().Add(Instance().normal, std::move(handle)); }
    /// Called before all callbacks added with AddHandle.
    static int AddForceHandle(UpdateHandle handle) { return Instance().Add(Instance().first, std::move(handle)); }
    /// Called 50 times a second.
    static int AddFixedHandle(UpdateHandle handle) { return Instance().Add(Instance().fixed, std::move(handle)); }

    /// Removes one registration of the callback at the beginning of the next Step. Calling this twice before that
    /// removes only one.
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
