#pragma once
#include <string_view>

namespace engine {}
namespace framework {}
namespace sdk {}
namespace common {}

/// The parking game. It uses the names of the layers below without a prefix. Code and tables have other names for many
/// things than the texts of the game:
///
///     a level                  Yard, GameManager; its screen is GamePlayUI   LevelConfig
///     yard, as a skin          Courtyard, all that stands around the cars    SkinMallConfig
///     skins that are worn      Wardrobe                                      SkinMallConfig
///     coins                    gold
///     hearts                   Strength
///     village                  Kelp, Town; its screen is MainUI              AreaConfig
///     a place in it            Area                                          AreaConfig
///     house, decoration        piece; the first one of a place is its house  DecorateConfig
///     more coins, faster       Buff; for a video: Stimulate
namespace parking {
using namespace engine;
using namespace framework;
using namespace sdk;
using namespace common;

/// The name of the game in folders, saves and reports, and for the platform.
constexpr std::string_view gameName = "Proj_Pym";
}  // namespace parking
