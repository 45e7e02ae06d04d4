#pragma once
#include "engine/debug/driver.h"

#include <cstddef>
#include <cstdint>

namespace app {

/// Rules for the restless player that must hold in all games and in the garden whenever everything has come to rest.
class RestRules {
public:
    void Check(engine::Driver& driver);
    /// Checks that nothing of a game is left in the garden, however many were played.
    void CheckGarden();

private:
    size_t fewestComponents = SIZE_MAX;  ///< the smallest number seen in the garden
};

/// Checks that each save of the running game stays the same when it is read and saved again. The game's views don't
/// know the records that were read, so the game has to end afterwards.
void ExpectReadableSaves();

}  // namespace app
