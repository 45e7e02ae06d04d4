#pragma once
#include "engine/motion/tween.h"
#include "watersort/base/board/board.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The flower of a won level. Its petals have the colours that were sorted.
class Bloom : public Tracked {
public:
    /// Creates the petals as copies of the first child of `flower`, in the colours of the tubes in `sorted`.
    Bloom(Object& flower, const std::vector<Tube>& sorted);

    /// Opens one petal after the other, and finally the middle of the flower.
    Tween Open();

private:
    std::vector<Ref<Object>> petals;  ///< in clockwise order
    Ref<Object> heart;
};

}  // namespace watersort
