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

/// What the restless player (tests/app/restless_player.h) has to know of a game. What must hold is said by EXPECT.
class Playground {
public:
    virtual ~Playground() = default;

    /// Before each start of the application. What is chosen for the whole run is chosen the first time.
    virtual void BeforeStart(Random& chance) {}
    /// He is in this game for the first time: it decides by chance how far he has come, what he owns, which switches of
    /// the tables are in force, and what he likes to press.
    virtual void Begin(Driver& driver, Random& chance) = 0;
    /// A move on the board, more often a good one than not. Says what it was; nothing when there is none to make.
    virtual std::string Move(Driver& driver, Random& chance) = 0;

    /// After each frame, so that each payment can be seen by itself.
    virtual void Watch() {}
    /// All has come to rest, and no page of the platform lies over it.
    virtual void AtRest(Driver& driver) = 0;
    /// What must be found again, by its name, if the game ended now and was started from its files. What isn't kept at
    /// this moment, a board in which water flows say, is left out.
    virtual std::map<std::string, std::string> Kept() = 0;
    /// One that may hold the game still is open.
    virtual bool HasWindow() const {
        for (const BaseUI* screen : UIModule::UIList())
            if (screen->UINode > EUINode::UIWindow) return true;
        return false;
    }

    /// Names of what can be pressed: he looks for some, the first ones before the others, and leaves others alone most
    /// of the time, as those that lead out of what he plays.
    std::vector<std::string_view> loved, shunned;
};

}  // namespace common
