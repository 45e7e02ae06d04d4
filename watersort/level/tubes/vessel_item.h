#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/tween.h"
#include "engine/ui/animation.h"
#include "framework/screens/base_item.h"
#include "watersort/level/tubes/cup_layout.h"

namespace watersort {

/// The view of a vessel, whatever it contains. It moves only objCup; its own object, which takes the taps, stays in its
/// place.
class VesselItem : public BaseItem {
public:
    void Stand(const CupLayout::Place& place, float scale);
    /// Sets the drawing order, relative to the normal one.
    void SetOrder(int above);

    void StopMoving();
    /// Shows that nothing can be poured here.
    void Shake();
    /// Shakes the vessel while its contents are shuffled.
    void PlayShuffle();
    void Hop(float delay);
    /// Slides from a former place to the current one.
    void SlideFrom(const CupLayout::Place& place, float scale);
    /// Rises into its place.
    void Appear(float delay);

    /// Stops all animations and hides all marks, as at the start of a level.
    virtual void Reset();
    virtual void ShowSkin() {}

    virtual void ShowCompleted(bool isShown) {}
    virtual void PlayCompletion(int effect) {}
    /// Seconds until the level may end.
    virtual float CompletionTime() const { return .6f; }

    /// Shows whether the lifted vessel can be poured into this one.
    virtual void ShowFlag(bool isShown, bool canReceive) {}
    virtual void ShowTap(bool isShown, bool isOpen) {}

protected:
    void InitializeComponent() override;

    Ref<Object> objCup;
    Tween moving;

private:
    Ref<Animation> shake;
    int restingOrder = 0;
};

}  // namespace watersort
