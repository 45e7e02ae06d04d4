#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/framework.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>

namespace framework {

/// The scenes of the application by name. Each library lists its own in one function.
class Scenes : public Single<Scenes> {
public:
    /// `build` makes the scene's first objects.
    static void Register(std::string name, std::function<void()> build);

    /// In the next frame everything that isn't kept goes, and that scene takes its place. One that nobody knows leaves
    /// all as it is.
    static void Load(std::string name);
    static std::string_view Current() { return Instance().current; }

private:
    Task<> Change(std::string name);

    std::map<std::string, std::function<void()>, std::less<>> builders;
    std::string current;
    TaskScope tasks;
};

}  // namespace framework
