#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/tween.h"
#include "engine/ui/animation.h"
#include "framework/screens/base_item.h"
#include "watersort/level/tubes/cup_layout.h"

namespace watersort {

/// Base class for the view of a vessel. Animations only move its child objCup; the object itself receives the taps and
/// stays in its place.
class VesselItem : public BaseItem {
public:
    void Stand(const CupLayout::Place& place, float scale);
    /// Sets the drawing order, relative to the normal one.
    void SetOrder(int above);

    void StopMoving();
    /// Shakes the vessel, to show that nothing can be poured into it.
    void Shake();
    /// Shakes the vessel while its contents are shuffled.
    void PlayShuffle();
    void Hop(float delay);
    /// Lets the vessel slide from its former place and scale to the current ones.
    void SlideFrom(const CupLayout::Place& place, float scale);
    /// Lets the vessel rise into its place and fade in, after `delay` seconds.
    void Appear(float delay);

    /// Stops all animations and hides all marks, as at the start of a level.
    virtual void Reset();
    virtual void ShowSkin() {}

    virtual void ShowCompleted(bool isShown) {}
    virtual void PlayCompletion(int effect) {}
    /// Returns the duration of the completion animation in seconds. Unless the player taps, the level doesn't end
    /// earlier.
    virtual float CompletionTime() const { return .6f; }

    /// Shows or hides the mark that tells whether the lifted vessel can be poured into this one.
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
