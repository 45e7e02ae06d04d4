#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/framework.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>

namespace framework {

/// Opens the application's scenes by name. Each library registers its own in one function:
///
///     Scenes::Register("Menu", ShowMenu);
///     Scenes::Load("Menu");
class Scenes : public Single<Scenes> {
public:
    /// Registers a scene. `build` is called when the scene opens, and creates its first objects.
    static void Register(std::string name, std::function<void()> build);

    /// Opens a scene in the next frame and destroys all objects that aren't kept. An additive scene leaves the existing
    /// objects. The callback gets whether the scene could be opened; an unknown name changes nothing.
    static void Load(std::string name, Delegate<void(bool)> onLoaded = {}, bool isAdditive = false);
    static std::string_view Current() { return Instance().current; }
    /// Returns true if the scene was requested and opens in the next frame.
    static bool IsComing(const std::string& name) { return Instance().coming.contains(name); }

private:
    Task<> Change(std::string name, bool isAdditive);
    bool Build(const std::string& name);

    std::map<std::string, std::function<void()>, std::less<>> builders;
    std::map<std::string, Handlers<bool>> coming;  ///< callbacks by requested scene
    std::string current;
    TaskScope tasks;
};

}  // namespace framework
