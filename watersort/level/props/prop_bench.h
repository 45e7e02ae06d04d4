#pragma once
#include "watersort/player/items/item_config.h"

#include <string>

namespace watersort {

class MainFunPropControl;

/// The screen around the level, as far as a prop has to know it.
class PropBench {
public:
    virtual ~PropBench() = default;

    /// By its kind; none for what is no prop.
    virtual MainFunPropControl* Prop(ItemType type) = 0;
    /// A prop has changed the board.
    virtual void OnBoardChanged() = 0;
    virtual void OnCupAdded() = 0;
    /// A line on the edge of the bench; an empty one takes it away. `isBrief`: it goes by itself after a moment.
    virtual void Say(const std::string& text, bool isBrief = false) = 0;
    /// The board can't be won any more.
    virtual void ShowNoWayTip() = 0;
    /// The tubes are being shuffled.
    virtual void PlayReRankEff() = 0;
};

}  // namespace watersort
