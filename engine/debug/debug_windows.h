#pragma once
#include "engine/core/session.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// The windows for those who build the game: F1 opens and closes them. They are drawn over the frame and take the
/// pointer only where they stand. Closed they cost nothing.
///
///     DebugWindows::Instance().Add("Level", [] { ImGui::Text("%d moves", level.moves); });
class DebugWindows : public Single<DebugWindows> {
public:
    /// Comes with the engine's own pages.
    DebugWindows();
    ~DebugWindows();

    /// `show` writes the page with Dear ImGui, in each frame in which it can be seen.
    void Add(std::string title, std::function<void()> show);
    /// A page that a game has added goes with the game anyway. False when there is none.
    bool Remove(std::string_view title);

    bool opensByKey = true;  ///< F1
    std::string build;       ///< its stamp stands in the title, beside the frames in a second
    /// The title turns red.
    std::function<bool()> hasErrors = [] { return false; };
    bool IsOpen() const { return isOpen; }
    void Toggle() { isOpen = !isOpen; }
    /// Opens them at that page. False when there is none.
    bool Select(std::string_view title);

    // ---- called by the application

    /// Takes from Input what is meant for these windows.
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
    std::string selected;        ///< a page that is to come to the front
    std::unique_ptr<Host> host;  ///< made when they are opened first
    bool isOpen = false;
};

}  // namespace engine
