#pragma once
#include "engine/ui/image.h"
#include "engine/ui/particles.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/level/tubes/liquid.h"
#include "watersort/level/tubes/liquid_marks.h"
#include "watersort/level/tubes/vessel_item.h"

namespace watersort {

/// The view of a tube. It contains no rules: its CupItemCtrl decides what happens.
class CupItem : public VesselItem {
public:
    virtual std::string_view TemplatePath() const { return "ui/MainMenu/items/cupitem"; }

    /// The lip over which a tube pours, on the side to which it leans.
    enum class Lip { Left = -1, Right = 1 };

    Liquid& Water() const { return *water.Get(); }
    LiquidMarks& Marks() const { return *marks.Get(); }

    // ---- position, in units of the tube, relative to the middle of its place

    /// Returns the position of a lip of a tube at rest.
    static Vec2 RestOf(Lip lip);
    /// Returns the current position of a lip.
    Vec2 PlaceOf(Lip lip) const;
    /// Places the tube so that the lip is at this position and the tube leans by `lean` degrees.
    void Hold(Lip lip, Vec2 at, float lean);
    void Rest();
    float Angle() const;
    /// Converts a position relative to another tube's place into one relative to this tube's place.
    Vec2 FromOther(const CupItem& other, Vec2 point) const;

    // ---- motion

    void Lift(Delegate<void()> then, float seconds);
    void Lower(Delegate<void()> then, float seconds);

    // ---- completion

    /// Shows or hides the cork.
    void ShowCompleted(bool isShown) override;
    /// The cork falls into the neck, its sprout grows, drops of the water fly off.
    void PlayCompletion(int effect) override;

    // ---- marks

    void ShowGlow(bool isShown);
    void ShowFlag(bool isShown, bool canReceive) override;
    void ShowTap(bool isShown, bool isOpen) override;
    /// Shows the splash where falling water hits the surface, and bubbles below it.
    void Splash(Colour colour);
    /// Called when the first drop of a pour arrives, and after the last one.
    virtual void ShowFilling(bool isFilling) {}

    void ShowSkin() override;
    void Reset() override;

protected:
    void InitializeComponent() override;
    void OnCreate() override;
    /// Binds the elements that all tubes have, also those that don't get a cork.
    void BindGlass();
    /// Lights up the water for a moment.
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
