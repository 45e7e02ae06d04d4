#pragma once
#include "engine/core/delegate.h"
#include "framework/updates/kept_component.h"

#include <vector>

namespace framework {

/// Calls back every frame, and is the host of tasks that belong to no screen. Leaving a game ends it with all that it
/// runs.
///
///     UpdateManager::AddHandle(Bind<&Wheel::Turn>(this));
///     UpdateManager::Instance().tasks.Run(&CallLater, seconds);
class UpdateManager : public Component, public KeptComponent<UpdateManager> {
public:
    static constexpr std::string_view ObjectName = "UpdateManager";
    using UpdateHandle = Delegate<void()>;

    /// Each gives an id to take the callback out again. One that is added during a frame is first called in the next.
    static int AddHandle(UpdateHandle handle) { return Instance().Add(Instance().normal, std::move(handle)); }
    /// Called before all ordinary ones.
    static int AddForceHandle(UpdateHandle handle) { return Instance().Add(Instance().first, std::move(handle)); }
    /// Called 50 times a second.
    static int AddFixedHandle(UpdateHandle handle) { return Instance().Add(Instance().fixed, std::move(handle)); }

    /// From the next frame on it isn't called any more. Each removal undoes one registration.
    static void RemoveHandle(const UpdateHandle& handle);
    static void RemoveHandleById(int id);

    bool isPause = false;  ///< nothing is called meanwhile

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
