#pragma once
#include "engine/motion/tween.h"
#include "watersort/base/board/board.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The flower of a won level: its petals wear the colours that were sorted.
class Bloom : public Tracked {
public:
    /// Takes the petal that lies in the flower as the model of all others.
    Bloom(Object& flower, const std::vector<Tube>& sorted);

    /// One petal after the other, and the heart at last.
    Tween Open();

private:
    std::vector<Ref<Object>> petals;  ///< clockwise
    Ref<Object> heart;
};

}  // namespace watersort
