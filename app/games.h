#pragma once
#include "common/start/games.h"
#include "parking/start/registration.h"
#include "sorting/start/main_scene.h"
#include "sorting/start/registration.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"

#include <string_view>
#include <vector>

namespace app {

/// All games. The first one is the main game.
constexpr common::Game games[] = {
    {"watersort", watersort::gameName, watersort::RegisterGame},
    {"sorting", sorting::gameName, sorting::RegisterGame},
    {"parking", parking::gameName, parking::RegisterGame},
};

/// Returns the names of their folders.
inline std::vector<std::string_view> Rooms() {
    std::vector<std::string_view> rooms;
    for (const common::Game& game : games) rooms.push_back(game.room);
    return rooms;
}

}  // namespace app
