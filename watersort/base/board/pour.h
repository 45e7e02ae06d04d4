#pragma once
#include "watersort/base/board/tube.h"

namespace watersort {

/// How water is poured: over the lip of a tube, or out of the tap at its bottom.
enum class PushWaterType { NormalPush, TapPush };

/// The water that a pour moves. An amount of 0 means that the pour is refused.
struct Pour {
    int amount = 0;
    Colour colour = 0;
    PushWaterType type = PushWaterType::NormalPush;

    explicit operator bool() const { return amount > 0; }
};

/// How many units of the source's top colour fit onto the target. 0 means the pour is refused.
int PourAmount(const Tube& source, const Tube& target);
/// Like PourAmount(), for the source's bottom colour, which runs out of the tap. Returns 0 for an empty target, which
/// is filled over the lip instead.
int TapAmount(const Tube& source, const Tube& target);

/// Returns what happens when the player pours: over the lip if possible, otherwise through the bottom tap if it is
/// open.
Pour ChoosePour(const Tube& source, const Tube& target, bool isTapReady);

/// Returns whether a pour makes progress: the whole run fits, or the target contains no other colour.
bool IsUseful(const Tube& source, const Tube& target, bool isTapReady);

}  // namespace watersort
