/*
 * Keeps a tree of developer pages that are addressed by paths. Each method that takes a path
 * splits off the first name with FirstStep, looks it up among the group's own windows and passes
 * the rest to the group of that name. Enter, leave and update calls follow the selected windows
 * down the tree, while Shutdown reaches every window.
 */
#include "framework/spare/debugger_manager.h"

#include "framework/exception.h"

namespace framework {

namespace {
/// Splits a path after its first name. A "/" at the very end belongs to the name.
std::pair<std::string_view, std::string_view> FirstStep(std::string_view path) {
    // "Profiler/Memory" gives "Profiler" and "Memory". An empty second part tells the callers that
    // the path ends in the present group.
    const size_t end = path.find('/');
    if (end == std::string_view::npos || end + 1 == path.size()) return {path, {}};
    return {path.substr(0, end), path.substr(end + 1)};
}
}  // namespace

int DebuggerWindowGroup::PlaceOf(std::string_view name) const {
    for (size_t i = 0; i < windows.size(); ++i)
        if (windows[i].first == name) return int(i);
    return -1;
}

// Returns nullptr both for a place of -1, as PlaceOf returns it for an unknown name, and for a
// page that isn't a group.
DebuggerWindowGroup* DebuggerWindowGroup::GroupAt(int place) const {
    return place < 0 ? nullptr : dynamic_cast<DebuggerWindowGroup*>(windows[place].second.get());
}

std::vector<std::string> DebuggerWindowGroup::GetDebuggerWindowNames() const {
    std::vector<std::string> names;
    for (const auto& [name, window] : windows) names.push_back(name);
    return names;
}

IDebuggerWindow* DebuggerWindowGroup::SelectedWindow() const {
    // SelectedIndex is public and is 0 even in an empty group, so it has to be checked against
    // both ends of the list.
    return SelectedIndex < 0 || SelectedIndex >= DebuggerWindowCount() ? nullptr : windows[SelectedIndex].second.get();
}

IDebuggerWindow& DebuggerWindowGroup::RegisterDebuggerWindow(std::string_view path, Owned<IDebuggerWindow> window) {
    if (path.empty()) throw GameFrameException("Path is invalid.");
    if (!window) throw GameFrameException("Debugger window is invalid.");
    const auto [name, rest] = FirstStep(path);
    const int known = PlaceOf(name);
    if (rest.empty()) {
        // Names are unique within a group, because PlaceOf finds only the first match.
        if (known >= 0) throw GameFrameException("Debugger window has been registered.");
        return *windows.emplace_back(name, std::move(window)).second;
    }
    DebuggerWindowGroup* group = GroupAt(known);
    // A plain page can't contain others: if "Memory" is a page, registering "Memory/Heap" throws.
    if (known >= 0 && !group)
        throw GameFrameException("Debugger window has been registered, can not create debugger window group.");
    if (!group) {
        group = new DebuggerWindowGroup();
        // The list takes ownership of the new group, and the raw pointer is still used below to
        // add the rest of the path.
        windows.emplace_back(name, group);
    }
    return group->RegisterDebuggerWindow(rest, std::move(window));
}

IDebuggerWindow* DebuggerWindowGroup::GetDebuggerWindow(std::string_view path) const {
    const auto [name, rest] = FirstStep(path);
    const int place = PlaceOf(name);
    if (rest.empty()) return place < 0 ? nullptr : windows[place].second.get();
    const DebuggerWindowGroup* group = GroupAt(place);
    return group ? group->GetDebuggerWindow(rest) : nullptr;
}

bool DebuggerWindowGroup::SelectDebuggerWindow(std::string_view path) {
    const auto [name, rest] = FirstStep(path);
    const int place = PlaceOf(name);
    DebuggerWindowGroup* group = GroupAt(place);
    // Only the last name of a path may be a plain page; the names before it have to be groups.
    if (place < 0 || (!rest.empty() && !group)) return false;
    // Selection runs from the root downwards, so groups already passed stay selected when a later
    // name isn't found.
    SelectedIndex = place;
    // With an empty rest `group` may be null, and the short circuit keeps it from being used.
    return rest.empty() || group->SelectDebuggerWindow(rest);
}

bool DebuggerWindowGroup::UnregisterDebuggerWindow(std::string_view path) {
    const auto [name, rest] = FirstStep(path);
    const int place = PlaceOf(name);
    if (!rest.empty()) {
        DebuggerWindowGroup* group = GroupAt(place);
        return group && group->UnregisterDebuggerWindow(rest);
    }
    if (place < 0) return false;
    // The window is taken out of the list before its Shutdown, so code that runs there no longer
    // finds it in the group. It is deleted on return.
    const Owned<IDebuggerWindow> window = std::move(windows[place].second);
    windows.erase(windows.begin() + place);
    window->Shutdown();
    return true;
}

void DebuggerWindowGroup::Shutdown() {
    // All windows are shut down before the first is deleted, so that one may still use another in
    // its Shutdown.
    for (const auto& [name, window] : windows) window->Shutdown();
    windows.clear();
}

void DebuggerWindowGroup::OnEnter() {
    if (IDebuggerWindow* window = SelectedWindow()) window->OnEnter();
}
void DebuggerWindowGroup::OnLeave() {
    if (IDebuggerWindow* window = SelectedWindow()) window->OnLeave();
}
void DebuggerWindowGroup::OnUpdate(float seconds, float realSeconds) {
    if (IDebuggerWindow* window = SelectedWindow()) window->OnUpdate(seconds, realSeconds);
}

void DebuggerManager::RegisterDebuggerWindow(std::string_view path, Owned<IDebuggerWindow> window, const Args& args) {
    // Initialize runs when the window is already in the tree. If the registration throws, it isn't
    // called.
    DebuggerWindowRoot.RegisterDebuggerWindow(path, std::move(window)).Initialize(args);
}

void DebuggerManager::Update(float seconds, float realSeconds) {
    if (ActiveWindow) DebuggerWindowRoot.OnUpdate(seconds, realSeconds);
}

void DebuggerManager::Shutdown() {
    ActiveWindow = false;
    DebuggerWindowRoot.Shutdown();
}

}  // namespace framework
