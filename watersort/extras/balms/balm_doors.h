#pragma once
#include "common/base/single_class.h"
#include "engine/motion/tween.h"
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// What the screen around a level shows of the lip balm series while one runs: the door that leads there from the path,
/// the one back, and how many balms lie in the box.
class BalmDoors : public SingleClass<BalmDoors> {
public:
    BalmDoors();
    /// A series has begun, or another level was entered.
    void Refresh();

private:
    /// It opens a little, then it shuts, and the player is on the other side.
    void GoThrough(std::string_view button, void (*there)());

    Tween shutting;
};

}  // namespace watersort
