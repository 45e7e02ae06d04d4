#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/animation.h"
#include "engine/motion/tween.h"
#include "engine/render/particles.h"
#include "engine/ui/image.h"
#include "framework/screens/base_item.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/level/tubes/cup_layout.h"
#include "watersort/level/tubes/liquid.h"
#include "watersort/level/tubes/liquid_marks.h"

namespace watersort {

/// What is seen of one tube. It knows no rules: its controller says what happens.
class CupItem : public BaseItem {
public:
    /// On the side to which it leans.
    enum class Lip { Left = -1, Right = 1 };

    Liquid& Water() const { return *water.Get(); }
    LiquidMarks& Marks() const { return *marks.Get(); }

    // ---- place, in units of the tube, seen from the middle of its place at rest

    void Stand(const CupLayout::Place& place, float scale);
    /// The middle of a lip at rest.
    static Vec2 RestOf(Lip lip);
    /// Where it is now.
    Vec2 PlaceOf(Lip lip) const;
    /// Puts the lip there, and leans the tube over it by so many degrees.
    void Hold(Lip lip, Vec2 at, float lean);
    void Rest();
    float Angle() const;
    /// A point of another tube's place in units of this one.
    Vec2 FromOther(const CupItem& other, Vec2 point) const;

    /// Over all others; 0: among them.
    void SetOrder(int above);

    // ---- motion

    void Lift(Delegate<void()> then, float seconds);
    void Lower(Delegate<void()> then, float seconds);
    void StopMoving();
    /// Nothing may be poured here.
    void Shake();
    /// As dice are mixed.
    void Jumble();
    void Hop(float delay);
    /// Comes to its present place from where it stood before.
    void SlideFrom(const CupLayout::Place& place, float scale);
    /// Comes up into its place.
    void Appear(float delay);
    void FadeAway(float seconds);

    // ---- completion

    void ShowCork(bool isShown);
    /// The cork falls into the neck, its sprout grows, drops of the water fly off.
    void PlayCompletion(int effect);

    // ---- marks

    void ShowGlow(bool isShown);
    /// Whether the lifted tube may pour here; hidden when nothing is to be said.
    void ShowFlag(bool isShown, bool canReceive);
    void ShowTap(bool isShown, bool isOpen);
    /// Water falls onto the water.
    void Splash(Colour colour);

    void ShowSkin();

    /// Everything at rest, as at the start of a level.
    void Reset();

protected:
    void InitializeComponent() override;
    void OnCreate() override;

private:
    void DropCork();

    Ref<Object> objCup, objCap, objTap, objFlag, imgCan, imgNoCan, imgSwiftOff, imgSwiftOn;
    Ref<Image> imgGlow, imgInside, imgFrame, imgCap, imgSprout, imgShadow;
    Ref<Liquid> water;
    Ref<LiquidMarks> marks;
    Ref<Particles> splash, bubbles, drops;
    Ref<Animation> shake;
    Tween moving, glowing, flashing, corking, swaying;
    NormalEffect comEffect;
};

}  // namespace watersort
