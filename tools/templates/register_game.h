#pragma once
#include "engine/content/content.h"
#include "parking/start/registration.h"
#include "sorting/start/registration.h"
#include "watersort/start/registration.h"

#include <string_view>

namespace tools {

/// Lists what the templates of a game name, and enters its room of the content.
inline void RegisterGame(std::string_view game) {
    if (game == "sorting") return sorting::RegisterGame();
    if (game == "parking") return parking::RegisterGame();
    watersort::RegisterGame();
    engine::Content::Instance().Enter(game);
}

}  // namespace tools
