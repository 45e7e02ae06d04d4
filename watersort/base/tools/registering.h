#pragma once
#include "framework/data/data_manager_pool.h"
#include "watersort/watersort.h"

#include <string>
#include <string_view>

namespace watersort {

/// The game's name in folders, save files and reports.
constexpr std::string_view gameName = "Murvale";

/// A record that outlives the game: `RegisterSave<StickLevelManager>();`
template <class Manager>
void RegisterSave() {
    DataManagerPool::Instance().Register<Manager>(std::string(gameName));
}

/// For what each start of the game makes anew: ways to play, events, buttons at home, controllers. The tables are read
/// by then; the saved data come afterwards, with OnInit of the controllers.
void AtStart(void (*make)());
/// The game starts.
void MakeParts();

}  // namespace watersort
