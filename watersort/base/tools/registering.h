#pragma once
#include "framework/data/data_manager_pool.h"
#include "watersort/watersort.h"

#include <string>
#include <string_view>

namespace watersort {

/// The game's name in folders, save files and reports.
constexpr std::string_view gameName = "Murvale";

/// Registers a save record: `RegisterSave<StickLevelManager>();`
template <class Manager>
void RegisterSave() {
    DataManagerPool::Instance().Register<Manager>(std::string(gameName));
}

/// Registers a function that is called at each start of the game to create modes, events, buttons at home or
/// controllers. The tables are already loaded then, but saved data only when OnInit of the controllers is called.
void AtStart(void (*make)());
/// Calls the functions registered with AtStart().
void RunStartFunctions();

}  // namespace watersort
