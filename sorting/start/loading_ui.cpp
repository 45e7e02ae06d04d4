/*
 * Fills the bar in one second of real time and then sets SliderFinished, for which
 * ProcedureStarGame::Home waits before it closes the screen.
 */
#include "sorting/start/loading_ui.h"

#include "engine/motion/tween.h"
#include "engine/ui/slider.h"
#include "framework/effects/effect_module.h"

namespace sorting {

void LoadingUI::OpenLater() {
    constexpr float seconds = 1;
    constexpr int dust = 1002;
    EffectModule::Show(dust, *Get("effectParent").Get());
    const Ref<Slider> slider = Get<Slider>("LevelSlider");
    Change(*this, 0, 1, seconds, [slider](float value) { slider->SetValue(value); })
        .OnRealTime()
        .Then({this, [this] { SliderFinished = true; }});
}

}  // namespace sorting
