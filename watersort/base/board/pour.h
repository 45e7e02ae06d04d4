#pragma once
#include "watersort/base/board/tube.h"

namespace watersort {

/// Over the lip, or out of the tap at the bottom.
enum class PushWaterType { NormalPush, TapPush };

/// What would flow from one tube into another. No units: the pour is refused.
struct Pour {
    int amount = 0;
    Colour colour = 0;
    PushWaterType type = PushWaterType::NormalPush;

    explicit operator bool() const { return amount > 0; }
};

/// How many units of the source's top colour fit onto the target. 0 means the pour is refused.
int PourAmount(const Tube& source, const Tube& target);
/// The same for its bottom colour, which runs out of the tap. An empty tube is filled over the lip.
int TapAmount(const Tube& source, const Tube& target);

/// What happens when the player pours: over the lip if that is possible, else through a tap that is ready.
Pour ChoosePour(const Tube& source, const Tube& target, bool isTapReady);

/// A pour that gets the player anywhere: the whole run fits, or the target holds nothing else.
bool IsUseful(const Tube& source, const Tube& target, bool isTapReady);

}  // namespace watersort
