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

/// The scenes of the application by name. Each library lists its own in one function:
///
///     Scenes::Register("Menu", ShowMenu);
///     Scenes::Load("Menu");
class Scenes : public Single<Scenes> {
public:
    /// `build` makes the scene's first objects.
    static void Register(std::string name, std::function<void()> build);

    /// In the next frame everything that isn't kept goes, and that scene takes its place; an additive one comes to what
    /// is there. Tells whether it could be opened: one that nobody knows leaves all as it is.
    static void Load(std::string name, Delegate<void(bool)> onLoaded = {}, bool isAdditive = false);
    static std::string_view Current() { return Instance().current; }
    /// It was asked for, and opens in the next frame.
    static bool IsComing(const std::string& name) { return Instance().coming.contains(name); }

private:
    Task<> Change(std::string name, bool isAdditive);
    bool Build(const std::string& name);

    std::map<std::string, std::function<void()>, std::less<>> builders;
    std::map<std::string, Handlers<bool>> coming;  ///< who waits for which scene
    std::string current;
    TaskScope tasks;
};

}  // namespace framework
