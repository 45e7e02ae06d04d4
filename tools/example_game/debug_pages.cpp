/*
 * Adds a tab bar to the debug windows, with one tab for recent console lines and one for the
 * loaded modules. The pages live in a manager that belongs to the session, and DrawPages looks it
 * up each time it draws.
 */
#include "tools/example_game/debug_pages.h"

#include "engine/core/console.h"
#include "engine/debug/debug_windows.h"
#include "framework/class_name.h"
#include "framework/debugger/debugger_manager.h"
#include "framework/modules/game_frame_entry.h"

#include <imgui.h>

#include <deque>
#include <mutex>

namespace example {

using namespace framework;

namespace {

class LogPage : public IDebuggerWindow {
    void Initialize(const Args&) override {
        // The lock keeps a line that arrives from another thread from changing the list while
        // OnDraw walks through it.
        listener = Console::Listen([this](const Console::Line& line) {
            const std::lock_guard lock(mutex);
            lines.push_back(line.text);
            if (lines.size() > 200) lines.pop_front();
        });
    }
    // The listener captured this page's address, so it has to be removed before the page is
    // destroyed.
    void Shutdown() override { Console::StopListening(listener); }
    void OnDraw() override {
        const std::lock_guard lock(mutex);
        for (const std::string& line : lines) ImGui::TextUnformatted(line.c_str());
    }

    int listener = 0;
    std::mutex mutex;
    std::deque<std::string> lines;
};

class ModulesPage : public IDebuggerWindow {
    void OnDraw() override {
        for (const Ref<GameFrameModule>& module : GameFrameEntry::GetAllModule())
            ImGui::Text("%4d  %s", module->Priority(), ClassName(ClassOf(*module.Get())).c_str());
    }
};

struct Pages : DebuggerManager {
    ~Pages() { Shutdown(); }
};

void DrawPages() {
    DebuggerWindowGroup& root = Session::Current().Get<Pages>().DebuggerWindowRoot;
    // ImGui wants the matching End call only if Begin returned true, for the bar as well as for
    // each tab.
    if (!ImGui::BeginTabBar("pages")) return;
    for (const std::string& name : root.GetDebuggerWindowNames()) {
        if (!ImGui::BeginTabItem(name.c_str())) continue;
        // Selecting comes first, because the next line draws whichever page is selected.
        root.SelectDebuggerWindow(name);
        root.SelectedWindow()->OnDraw();
        ImGui::EndTabItem();
    }
    ImGui::EndTabBar();
}

}  // namespace

void AddDebugPages() {
    Pages& pages = Session::Current().Get<Pages>();
    pages.RegisterDebuggerWindow("Log", Owned<IDebuggerWindow>(new LogPage()));
    pages.RegisterDebuggerWindow("Modules", Owned<IDebuggerWindow>(new ModulesPage()));
    DebugWindows::Instance().Add("Framework", DrawPages);
}

}  // namespace example
