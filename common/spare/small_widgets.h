#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/ui/hit_area.h"
#include "engine/ui/image.h"
#include "engine/ui/pointer.h"

#include <string>
#include <vector>

namespace common {

/// Darkens and shrinks a button with all that lies on it while it is pressed.
class BtnChildGray : public Component, public PointerHandler {
public:
    bool isOpenGrayAnim = true, isOpenScaleAnim = true;
    Color pressedColor{.78f, .78f, .78f, 1};

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    struct Tinted {
        Ref<Graphic> graphic;
        Color color;  ///< the original colour
    };
    void Enabled() override { Rest(); }
    void Disabled() override { Rest(); }
    void Rest();
    void Tint();
    void EndTint();

    std::vector<Tinted> tinted;
    Tween scaleAnim;
};
DESCRIBE(BtnChildGray, isOpenGrayAnim, isOpenScaleAnim, pressedColor)

/// An invisible area in the shape of a polygon, which can only be tapped inside it.
class UIPolygonImage : public PolygonArea {};
DESCRIBE(UIPolygonImage, takesTaps, corners)

/// A button that leads to another game of the collection.
class BtnGoGame : public Component {
public:
    std::string GameName;
    void GotoGame();

private:
    void Created() override;
};
DESCRIBE(BtnGoGame, GameName)

/// Makes its object as wide or high as its text.
class FitTextTool : public Component {
public:
    bool fitWdith = false, fitHeight = false;

private:
    void Created() override;
};
DESCRIBE(FitTextTool, fitWdith, fitHeight)

/// Switches on `effMask`, which also clips effects, in place of `normalMask`.
class BgMaskDeal : public Component {
public:
    static constexpr bool isUseEffectMask = true;
    Ref<Image> effMask;
    Ref<Object> normalMask;

private:
    void Started() override;
};
DESCRIBE(BgMaskDeal, effMask, normalMask)

enum class ColorAdjustType { Soft, Dark };

/// Adapts an image or the colour of a text to a soft or dark background.
class BgSkinChange : public Component {
public:
    bool isChangeSp = false;
    std::string spInSoft, spInDark;
    bool isChangeCol = false;  ///< changes the colour of the text on this object
    Color colInSoft, colInDark;

    void ChangeSkin(ColorAdjustType background);
};
DESCRIBE(BgSkinChange, isChangeSp, spInSoft, spInDark, isChangeCol, colInSoft, colInDark)

/// Holds the name of an image, for code that looks it up.
class AtlasSprite : public Component {
public:
    std::string atlasName, spriteName;
};
DESCRIBE(AtlasSprite, atlasName, spriteName)

}  // namespace common
