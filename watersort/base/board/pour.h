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

/// Returns how many units can be poured from the top of the source into the target, or 0 if the pour is not allowed.
int PourAmount(const Tube& source, const Tube& target);
/// Returns how many units can run out of the bottom of the source into the target, or 0 if the pour is not allowed. An
/// empty target gets nothing from the bottom tap, since it can be filled over the lip.
int TapAmount(const Tube& source, const Tube& target);

/// Returns the pour from the source into the target: over the lip if possible, otherwise through the bottom tap if it
/// is open. Its amount is 0 if neither is possible.
Pour ChoosePour(const Tube& source, const Tube& target, bool isTapReady);

/// Returns whether a pour makes progress: the whole run fits, or the target contains no other colour.
bool IsUseful(const Tube& source, const Tube& target, bool isTapReady);

}  // namespace watersort
