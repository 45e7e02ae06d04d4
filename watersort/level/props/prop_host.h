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
    /// Call this when a prop has changed the board.
    virtual void OnBoardChanged() = 0;
    virtual void OnCupAdded() = 0;
    /// Shows a text at the edge of the bench. An empty text hides it. `isBrief`: it disappears after a moment.
    virtual void ShowBenchText(const std::string& text, bool isBrief = false) = 0;
    /// Tells the player that the board can't be won any more.
    virtual void ShowNoWayTip() = 0;
    /// Plays the effect of a shuffle.
    virtual void PlayReRankEff() = 0;
};

}  // namespace watersort
