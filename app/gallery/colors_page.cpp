/*
 * Puts a colour effect on the camera that draws the page's canvas, and lets three sliders set its
 * values directly.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/scene/post_effect.h"
#include "engine/ui/canvas.h"

namespace app {

using namespace engine;

namespace {

/// Everything on the screen in other colours.
class ColorsPage : public Page {
private:
    void Created() override {
        effect = &Canvas::CameraOf(object)->object.Add<ColorAdjustEffect>();
        effect->shader = "color-adjust";
        OnSlide("sliderBrightness", [this](float value) { effect->brightness = value; });
        OnSlide("sliderSaturation", [this](float value) { effect->saturation = value; });
        OnSlide("sliderContrast", [this](float value) { effect->contrast = value; });
    }
    void Disabled() override {
        // The effect belongs to the camera's object and not to the page, so it would go on
        // changing the colours if it stayed. The reference is empty if the effect is already gone.
        if (effect) effect->object.Remove(*effect.Get());
    }

    Ref<ColorAdjustEffect> effect;
};

}  // namespace

void BeginColorsPage(Object& page) { page.Add<ColorsPage>(); }

}  // namespace app
