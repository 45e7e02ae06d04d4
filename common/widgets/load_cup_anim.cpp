/*
 * Derives the whole look of the tube from its x position, which runs from 0 to 512 and starts
 * over. The water rises in the first half, and the cork animation plays in the second. StartMove()
 * must be called before Step() moves anything.
 */
#include "common/widgets/load_cup_anim.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/image.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace common {

namespace {
constexpr float loopLength = 512, fullFrom = loopLength / 2, fadeLength = 128;
constexpr float unitsPerSecond = 100;
constexpr float corkOutside = 208, corkInside = 148;  ///< heights
}  // namespace

void LoadCupAnim::Created() {
    cupAnimation = object.Get<Animation>();
    // Returning here leaves the references empty, and StartMove() then refuses to start, so
    // SetCupX() never meets a missing child.
    if (object.ChildCount() < 2 || object.Child(1).ChildCount() < 2)
        return Console::Error("'{}' lacks child objects that a filling tube needs", object.name);
    topPiece = &object.Child(0);
    water = &object.Child(1);
    levelMarker = &water->Child(0);
    fullMarker = &water->Child(1);
    levelMarker->SetActive(false);
    fullMarker->SetActive(false);
    levelMarker->transform.SetPivot(Vec2(.5f));
    // Anchored at the bottom of the water, so that its y is simply the height of the filled part.
    levelMarker->transform.SetAnchor({.5f, 0});
    fullMarker->transform.SetPivot(Vec2(.5f));
    fullMarker->transform.SetAnchor({.5f, 1});
    fullMarker->transform.SetAnchoredPosition({0, -4});
}

void LoadCupAnim::StartMove() {
    if (!fullMarker) return;
    isMoving = true;
    lastTime = Frame::Current().realTime;
    SetCupX(transform.AnchoredPosition().x);
}

void LoadCupAnim::Step(float) {
    if (!isMoving) return;
    const double now = Frame::Current().realTime;
    const float way = float(now - std::exchange(lastTime, now)) * unitsPerSecond;
    // Keeps the part beyond the end: 510 + 5 becomes 3.
    SetCupX(std::fmod(transform.AnchoredPosition().x + way, loopLength));
}

void LoadCupAnim::SetCupX(float x) {
    transform.SetAnchoredPosition({x, transform.AnchoredPosition().y});
    // Fades in over the first 128 units and out over the last 128. At x = 64 and at x = 448 alpha
    // is .5.
    object.GetOrAdd<AlphaGroup>().alpha = std::min({std::abs(x) / fadeLength, (loopLength - x) / fadeLength, 1.f});

    const bool isFull = x >= fullFrom;
    const float fill = isFull ? 1 : x / fullFrom;
    if (Image* picture = water->Get<Image>()) picture->SetFill(fill);
    levelMarker->SetActive(!isFull);
    fullMarker->SetActive(isFull);
    levelMarker->transform.SetAnchoredPosition({0, water->transform.Height() * fill});
    if (isFull) {
        // A raised cork is 208 - 148 = 60 away from its closed height. Once it is within one unit,
        // the animation isn't started again in this pass.
        const bool isOpen = std::abs(topPiece->transform.AnchoredPosition().y - corkInside) > 1;
        if (isOpen && cupAnimation && !cupAnimation->IsPlaying()) cupAnimation->Play();
        return;
    }
    // Stopped before the cork is reset for the next pass, so that the animation can't move it away
    // again.
    if (cupAnimation) cupAnimation->Stop();
    topPiece->SetActive(true);
    topPiece->transform.SetAnchoredPosition({0, corkOutside});
    topPiece->transform.SetScale(1);
}

}  // namespace common
