#pragma once
#include "watersort/player/items/item_config.h"

#include <string>

namespace watersort {

class MainFunPropControl;

/// The interface through which props use the in-level screen.
class PropHost {
public:
    virtual ~PropHost() = default;

    /// Returns a prop by its type, or nullptr if the item isn't a prop.
    virtual MainFunPropControl* Prop(ItemType type) = 0;
    /// Called by a prop after it has changed the board. Saves the board and checks whether it can still be won.
    virtual void OnBoardChanged() = 0;
    virtual void OnCupAdded() = 0;
    /// Shows a message at the edge of the bar with the props. An empty text hides it. `isBrief`: hides it again after a
    /// second.
    virtual void ShowBenchText(const std::string& text, bool isBrief = false) = 0;
    /// Tells the player that the board can't be won any more.
    virtual void ShowNoWayTip() = 0;
    /// Plays the screen effect of the shuffle prop.
    virtual void PlayReRankEff() = 0;
};

}  // namespace watersort
