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

    /// The edge of the tube's mouth over which it pours: on the left or on the right.
    enum class Lip { Left = -1, Right = 1 };

    Liquid& Water() const { return *water.Get(); }
    LiquidMarks& Marks() const { return *marks.Get(); }

    // ---- position, in units of the tube, relative to the middle of its place

    /// Returns the position of a lip of a tube at rest.
    static Vec2 RestOf(Lip lip);
    /// Returns the current position of a lip.
    Vec2 PlaceOf(Lip lip) const;
    /// Moves the tube so that `lip` is at the position `at`, and tilts it clockwise by `lean` degrees.
    void Hold(Lip lip, Vec2 at, float lean);
    void Rest();
    float Angle() const;
    /// Converts a position relative to another tube's place into one relative to this tube's place.
    Vec2 FromOther(const CupItem& other, Vec2 point) const;

    // ---- motion

    void Lift(Delegate<void()> then, float seconds);
    void Lower(Delegate<void()> then, float seconds);

    // ---- completion

    /// Shows or hides the cork of a completed tube, without the animation of PlayCompletion().
    void ShowCompleted(bool isShown) override;
    /// Plays the animation of a completed tube: a cork falls into its neck and begins to sprout. `effect` is the id of
    /// an additional effect.
    void PlayCompletion(int effect) override;

    // ---- marks

    void ShowGlow(bool isShown);
    void ShowFlag(bool isShown, bool canReceive) override;
    void ShowTap(bool isShown, bool isOpen) override;
    /// Shows the splash where falling water hits the surface, and bubbles below it.
    void Splash(Colour colour);
    /// Called with true when the first water of a pour arrives in this tube, and with false after the last drop.
    virtual void ShowFilling(bool isFilling) {}

    void ShowSkin() override;
    void Reset() override;

protected:
    void InitializeComponent() override;
    void OnCreate() override;
    /// Finds the elements that the templates of all tubes have. Derived classes whose template lacks the others call
    /// only this.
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
