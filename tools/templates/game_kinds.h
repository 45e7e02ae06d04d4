#pragma once
#include "engine/content/content.h"
#include "framework/kinds.h"
#include "parking/start/registration.h"
#include "sdk/services/idfa_mono.h"
#include "sorting/start/registration.h"
#include "watersort/start/registration.h"

#include <string_view>

namespace tools {

/// Registers everything that the templates of a game may use.
inline void RegisterKindsOf(std::string_view game) {
    framework::RegisterFrameworkKinds();
    engine::ComponentKinds::Register<sdk::IDFAMono>();
    game == "sorting"   ? sorting::RegisterGame()
    : game == "parking" ? parking::RegisterGame()
                        : watersort::RegisterGame();
    engine::Content::Instance().Enter(std::string(game));
}

}  // namespace tools
