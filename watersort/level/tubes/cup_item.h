#pragma once
#include "engine/ui/image.h"
#include "engine/ui/particles.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/level/tubes/liquid.h"
#include "watersort/level/tubes/liquid_marks.h"
#include "watersort/level/tubes/vessel_item.h"

namespace watersort {

/// What is seen of one tube. It knows no rules: its controller says what happens.
class CupItem : public VesselItem {
public:
    virtual std::string_view TemplatePath() const { return "ui/MainMenu/items/cupitem"; }

    /// On the side to which it leans.
    enum class Lip { Left = -1, Right = 1 };

    Liquid& Water() const { return *water.Get(); }
    LiquidMarks& Marks() const { return *marks.Get(); }

    // ---- place, in units of the tube, seen from the middle of its place at rest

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

    // ---- motion

    void Lift(Delegate<void()> then, float seconds);
    void Lower(Delegate<void()> then, float seconds);

    // ---- completion

    /// With its cork.
    void ShowCompleted(bool isShown) override;
    /// The cork falls into the neck, its sprout grows, drops of the water fly off.
    void PlayCompletion(int effect) override;

    // ---- marks

    void ShowGlow(bool isShown);
    void ShowFlag(bool isShown, bool canReceive) override;
    void ShowTap(bool isShown, bool isOpen) override;
    /// Water falls onto the water.
    void Splash(Colour colour);
    /// From the first drop to the last.
    virtual void ShowFilling(bool isFilling) {}

    void ShowSkin() override;
    void Reset() override;

protected:
    void InitializeComponent() override;
    void OnCreate() override;
    /// What every tube has, whatever it becomes when it is full.
    void BindGlass();
    /// The water lights up for a moment.
    void Flash();

    Ref<Object> objCap;
    Ref<Image> imgCap;
    Tween corking;

private:
    void DropCork();

    Ref<Object> objTap, objFlag, imgCan, imgNoCan, imgSwiftOff, imgSwiftOn;
    Ref<Image> imgGlow, imgInside, imgFrame, imgSprout, imgShadow;
    Ref<Liquid> water;
    Ref<LiquidMarks> marks;
    Ref<Particles> splash, bubbles, drops;
    Tween glowing, flashing, swaying;
    NormalEffect comEffect;
};

}  // namespace watersort
