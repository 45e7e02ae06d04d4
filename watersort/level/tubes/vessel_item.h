#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/tween.h"
#include "engine/ui/animation.h"
#include "framework/screens/base_item.h"
#include "watersort/level/tubes/cup_layout.h"

namespace watersort {

/// What is seen of something on the board, whatever it holds: where it stands, and how it moves there. Its place and
/// what can be tapped stay where they are; objCup is what moves.
class VesselItem : public BaseItem {
public:
    void Stand(const CupLayout::Place& place, float scale);
    /// Over all others; 0: among them.
    void SetOrder(int above);

    void StopMoving();
    /// Nothing may be put here.
    void Shake();
    /// As dice are mixed.
    void Jumble();
    void Hop(float delay);
    /// Comes to its present place from where it stood before.
    void SlideFrom(const CupLayout::Place& place, float scale);
    /// Comes up into its place.
    void Appear(float delay);

    /// Everything at rest, as at the start of a level.
    virtual void Reset();
    virtual void ShowSkin() {}

    virtual void ShowCompleted(bool isShown) {}
    virtual void PlayCompletion(int effect) {}
    /// Until the level may end.
    virtual float CompletionTime() const { return .6f; }

    /// Whether what the player holds may be put here; hidden when nothing is to be said.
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
