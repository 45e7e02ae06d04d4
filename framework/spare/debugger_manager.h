#pragma once
#include "engine/core/args.h"
#include "framework/framework.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace framework {

/// A page for developers.
class IDebuggerWindow : public Tracked {
public:
    virtual void Initialize(const Args& args) {}
    virtual void Shutdown() {}
    /// Becomes the selected one of its group, or stops being it.
    virtual void OnEnter() {}
    virtual void OnLeave() {}
    /// Only while it is selected.
    virtual void OnUpdate(float seconds, float realSeconds) {}
    virtual void OnDraw() {}
};

/// Pages side by side, of which one is selected. A page may be such a group itself.
class DebuggerWindowGroup final : public IDebuggerWindow {
public:
    int DebuggerWindowCount() const { return int(windows.size()); }
    std::vector<std::string> GetDebuggerWindowNames() const;
    IDebuggerWindow* SelectedWindow() const;
    int SelectedIndex = 0;

    /// Paths like "Profiler/Memory"; groups on the way appear as they are needed.
    IDebuggerWindow& RegisterDebuggerWindow(std::string_view path, Owned<IDebuggerWindow> window);
    IDebuggerWindow* GetDebuggerWindow(std::string_view path) const;
    /// Each group on the way selects the next step. False when the last one isn't there.
    bool SelectDebuggerWindow(std::string_view path);
    bool UnregisterDebuggerWindow(std::string_view path);

    void Shutdown() override;
    void OnEnter() override;
    void OnLeave() override;
    void OnUpdate(float seconds, float realSeconds) override;

private:
    int PlaceOf(std::string_view name) const;
    DebuggerWindowGroup* GroupAt(int place) const;

    std::vector<std::pair<std::string, Owned<IDebuggerWindow>>> windows;
};

/// The tree of developers' pages. Whoever draws them asks the root for its names and its selected page.
class DebuggerManager {
public:
    DebuggerWindowGroup DebuggerWindowRoot;
    bool ActiveWindow = false;  ///< while it is off no page is updated

    void RegisterDebuggerWindow(std::string_view path, Owned<IDebuggerWindow> window, const Args& args = Args());
    void Update(float seconds, float realSeconds);
    void Shutdown();
};

}  // namespace framework
