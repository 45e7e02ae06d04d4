#pragma once
#include "engine/core/session.h"
#include "framework/screens/base_ui.h"
#include "framework/tools/file_path_helper.h"

#include <deque>
#include <string>
#include <string_view>
#include <typeindex>

namespace framework {

/// A screen class with its template.
struct ScreenKind {
    std::string path;  ///< path of the template below "ui/"; its last part is the name of the screen
    std::type_index type;
    Owned<BaseUI> (*make)();

    std::string_view Name() const { return FilePathHelper::GetFileName(path); }
};

/// The screen classes that can be opened. Each library lists its own in one function:
///
///     Screens::Register<GameRestartUI>("MainMenu/GameRestartUI");
class Screens : public Single<Screens> {
public:
    template <class T>
    static void Register(std::string path) {
        Instance().Add({std::move(path), typeid(T), [] { return Owned<BaseUI>(new T()); }});
    }

    /// Finds a screen by its name or path. Returns nullptr if there is none.
    static const ScreenKind* Find(std::string_view name);
    /// Returns the entry of a screen class. Throws if the class isn't registered.
    static const ScreenKind& Of(const std::type_info& type);

private:
    void Add(ScreenKind kind);
    std::deque<ScreenKind> kinds;
};

}  // namespace framework
