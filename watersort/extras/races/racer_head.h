#pragma once
#include "watersort/player/ranks/head_picture.h"

namespace watersort {

/// The head of a racer. Where the game has no ranks to show frames in, races do; otherwise all have the same small one.
class RacerHead : public HeadPicture {
public:
    void SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame);
};

}  // namespace watersort
