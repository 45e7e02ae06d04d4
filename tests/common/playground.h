#pragma once
#include "common/common.h"
#include "engine/core/random.h"
#include "engine/debug/driver.h"
#include "framework/screens/ui_module.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace common {

/// Describes a game to the restless player (tests/app/restless_player.h), and checks what must hold by EXPECT.
class Playground {
public:
    virtual ~Playground() = default;

    /// Called before each start of the application. The first call makes the choices for the whole run.
    virtual void BeforeStart(Random& chance) {}
    /// Called when the restless player enters the game for the first time. Decides at random how far it has come, what
    /// it owns, which feature switches are on, and what it likes to press.
    virtual void Begin(Driver& driver, Random& chance) = 0;
    /// Makes a move on the board, more often a good one than not. Returns its description, or an empty string if no
    /// move is possible.
    virtual std::string Move(Driver& driver, Random& chance) = 0;

    /// Called after each frame, so that each payment can be checked by itself.
    virtual void Watch() {}
    /// Called when everything has come to rest and no page of the platform is open.
    virtual void AtRest(Driver& driver) = 0;
    /// Returns what must be the same, by name, if the game ended now and was started again from its files. Leaves out
    /// what isn't saved at this moment, such as a board in which water flows.
    virtual std::map<std::string, std::string> Kept() = 0;
    /// Whether a screen is open that may pause the game.
    virtual bool HasWindow() const {
        for (const BaseUI* screen : UIModule::UIList())
            if (screen->UINode > EUINode::UIWindow) return true;
        return false;
    }

    /// Names of things to press. The restless player looks for the loved ones, the first of them before the others, and
    /// most of the time avoids the shunned ones, such as those that lead out of what it plays.
    std::vector<std::string_view> loved, shunned;
};

}  // namespace common
