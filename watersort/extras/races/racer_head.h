#pragma once
#include "watersort/player/ranks/head_picture.h"

namespace watersort {

/// The head of a racer. It has the racer's own frame if the build has no ranks to show frames in, otherwise a small
/// frame that all racers share.
class RacerHead : public HeadPicture {
public:
    void SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame);
};

}  // namespace watersort
