/*
 * Sizes the frame of a racer's head and decides whether it is the racer's own or the common one.
 */
#include "watersort/extras/races/racer_head.h"

#include "engine/scene/object.h"
#include "framework/screens/pictures.h"
#include "watersort/base/switches/process_control.h"

namespace watersort {

void RacerHead::SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame) {
    constexpr float ownFrame = 100, commonFrame = 88;
    const bool hasFrames = ProcessControl::Instance().RaceModelNeedFrame();
    newFrame->transform.SetSize(Vec2(hasFrames ? ownFrame : commonFrame));
    if (!hasFrames) SetSprite(newFrame, "mvx_gkll_txksmall", "CountryFlag");
    // The base class isn't given the frame in the second case, since it already has the common
    // sprite.
    HeadPicture::SetImages(newHead, hasFrames ? newFrame : nullptr);
}

}  // namespace watersort
