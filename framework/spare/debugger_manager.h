#pragma once
#include "engine/core/args.h"
#include "framework/framework.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace framework {

/// Base class for a page of information or tools for developers.
class IDebuggerWindow : public Tracked {
public:
    virtual void Initialize(const Args& args) {}
    virtual void Shutdown() {}
    /// Called when the page is selected in its group.
    virtual void OnEnter() {}
    /// Called when the page is no longer selected.
    virtual void OnLeave() {}
    /// Called only while the page is selected.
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

    /// Adds a page under a path like "Profiler/Memory". Missing groups are created.
    IDebuggerWindow& RegisterDebuggerWindow(std::string_view path, Owned<IDebuggerWindow> window);
    IDebuggerWindow* GetDebuggerWindow(std::string_view path) const;
    /// Selects a page and the groups on its path. Returns false if the page doesn't exist.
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

/// The tree of pages for developers. The code that draws them gets the names and the selected page from the root.
class DebuggerManager {
public:
    DebuggerWindowGroup DebuggerWindowRoot;
    bool ActiveWindow = false;  ///< no page is updated while this is false

    void RegisterDebuggerWindow(std::string_view path, Owned<IDebuggerWindow> window, const Args& args = Args());
    void Update(float seconds, float realSeconds);
    void Shutdown();
};

}  // namespace framework
