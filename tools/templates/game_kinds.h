#pragma once
#include "app/games.h"
#include "engine/content/content.h"
#include "framework/kinds.h"
#include "sdk/services/idfa_mono.h"

#include <algorithm>
#include <iterator>
#include <string_view>

namespace tools {

/// Registers everything that the templates of a game may use. Those in content/common/ may use what the main game does.
inline void RegisterKindsOf(std::string_view game) {
    framework::RegisterFrameworkKinds();
    engine::ComponentKinds::Register<sdk::IDFAMono>();
    const auto found = std::ranges::find(app::games, game, &common::Game::room);
    (found == std::end(app::games) ? app::games[0] : *found).registerGame();
    engine::Content::Instance().Enter(std::string(game));
}

}  // namespace tools
