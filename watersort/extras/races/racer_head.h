#pragma once
#include "watersort/player/ranks/head_picture.h"

namespace watersort {

/// The picture of a racer's head. In builds that show ranks, all racers share the same small frame, otherwise each has
/// a frame of their own.
class RacerHead : public HeadPicture {
public:
    void SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame);
};

}  // namespace watersort
