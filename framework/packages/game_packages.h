#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "framework/framework.h"

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace framework {

/// A game of the application and whether its content is delivered separately.
struct GameInfo {
    int GameIndex = 0;
    std::string GameName;
    int GPAssetPackType = 0;  ///< 0: the content comes with the application
    std::string GPAssetPackName;
};
DESCRIBE(GameInfo, GameIndex, GameName, GPAssetPackType, GPAssetPackName)

/// Knows which games have their content on this device, and downloads it for the others.
class GamePackages : public Single<GamePackages> {
public:
    enum class State { Missing, Ready, Downloading };

    /// Reads the table of games, once.
    void Load();

    State GetGameAssetState(std::string_view game);
    void DownGameAsset(std::string_view game);
    int GetGPAssetPackType(std::string_view game) const;

private:
    bool isLoaded = false;
    bool isKnown = false;  ///< true if the table of games could be read
    std::map<std::string, GameInfo, std::less<>> games;
    std::set<std::string, std::less<>> downloading;
};

}  // namespace framework
