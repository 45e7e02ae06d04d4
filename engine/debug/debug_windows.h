#pragma once
#include "engine/core/session.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// The windows for developers. F1 opens and closes them. They are drawn over the frame and take the pointer only where
/// they are. While they are closed, they cost nothing.
///
///     DebugWindows::Instance().Add("Level", [] { ImGui::Text("%d moves", level.moves); });
class DebugWindows : public Single<DebugWindows> {
public:
    /// Creates the windows with the engine's own pages, "Frames" and "Objects".
    DebugWindows();
    ~DebugWindows();

    /// Adds a page. `show` draws its content with Dear ImGui, and is called in each frame in which the page is visible.
    void Add(std::string title, std::function<void()> show);
    /// Removes a page. Returns false if there is none with this title. The pages of a game are removed when it ends.
    bool Remove(std::string_view title);

    bool opensByKey = true;  ///< whether F1 opens and closes the windows
    std::string build;       ///< the build stamp, shown in the title beside the frames per second
    /// The title is red while this returns true.
    std::function<bool()> hasErrors = [] { return false; };
    bool IsOpen() const { return isOpen; }
    void Toggle() { isOpen = !isOpen; }
    /// Opens the windows at that page. Returns false if there is no such page.
    bool Select(std::string_view title);

    // ---- called by the application

    /// Handles pointer and keys, and removes from Input what was meant for these windows, so that the game ignores it.
    void TakeInput(double seconds);
    void Draw();

private:
    struct Page {
        std::string title;
        std::function<void()> show;
    };
    struct Host;
    void ShowPages();

    std::vector<Page> pages;
    std::string selected;        ///< the page to be selected next
    std::unique_ptr<Host> host;  ///< created when the windows are first opened
    bool isOpen = false;
};

}  // namespace engine
