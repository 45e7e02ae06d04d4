#pragma once
#include "engine/debug/driver.h"

#include <cstddef>
#include <cstdint>

namespace app {

/// What must hold in all games and in the garden whenever all has come to rest, for the restless player.
class RestRules {
public:
    void Check(engine::Driver& driver);
    /// In the garden nothing of a game has stayed, however many were played.
    void CheckGarden();

private:
    size_t fewestComponents = SIZE_MAX;  ///< in the garden
};

/// Each save of the running game, read again, gives the same save. The game's views don't know the records that were
/// read, so it has to end now.
void ExpectReadableSaves();

}  // namespace app
