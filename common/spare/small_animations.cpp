/*
 * Small effects that act on neighbouring components: animations that run on real time, an image
 * whose window slides sideways, and particles that take over the colour of the parent's image.
 * Each does nothing if the component it needs is absent.
 */
#include "common/spare/small_animations.h"

#include "engine/ui/image.h"
#include "engine/ui/particles.h"

#include <cmath>

namespace common {

void RealTimeAnimation::Created() {
    if (Animation* animation = object.Get<Animation>()) animation->onRealTime = true;
}

void RealTimeAnimation::Play() {
    if (Animation* animation = object.Get<Animation>()) animation->Play();
}

bool RealTimeAnimation::IsPlaying() const {
    const Animation* animation = object.Get<Animation>();
    return animation && animation->IsPlaying();
}

namespace {
constexpr float wavesPerSecond = .5f, waveHeight = -.05f;
}

void WaterWave::Step(float seconds) {
    RawImage* image = object.Get<RawImage>();
    // The remainder keeps the offset below 1: .95 plus .1 continues at .05.
    if (image)
        image->SetWindow({{std::fmod(image->Window().min.x + seconds * wavesPerSecond, 1.f), waveHeight}, {1, 1}});
}

void WaterWave::Disabled() {
    if (RawImage* image = object.Get<RawImage>()) image->SetWindow({{0, waveHeight}, {1, 1}});
}

void SetParSystemCol::Step(float) {
    const Image* image = object.Parent() ? object.Parent()->Get<Image>() : nullptr;
    // Compared without alpha, so fading the image changes nothing here. The initial alpha of 0
    // makes the first comparison fail, so the first colour is applied.
    if (!image || image->GetColor().WithAlpha(1) == parColor) return;
    parColor = image->GetColor().WithAlpha(1);
    for (Particles* particles : object.GetAll<Particles>(Hidden::Skipped)) particles->startColor = parColor;
}

}  // namespace common
