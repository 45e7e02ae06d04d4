/*
 * Tries out buttons, a toggle, a slider, a text input and a dropdown. Created connects each to its
 * reaction, mostly a text that shows the new value, and the two counters last as long as the page.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/motion/tween.h"
#include "engine/ui/dropdown.h"
#include "engine/ui/text_input.h"
#include "engine/ui/toggle.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

class WidgetsPage : public Page {
private:
    void Created() override {
        OnClick("btnCount", [this] { Show("textCount", fmt::format("Pressed {}", ++presses)); });
        // This runs only on a change, so the template has to start with the knob and the button in
        // the state that matches the toggle.
        Find<Toggle>("toggleUsable").changed.Add({this, [this](bool on) {
                                                      Find<Button>("btnCount").SetUsable(on);
                                                      MoveXTo(Find<Image>("knob").object, on ? 38 : -38, .16f)
                                                          .Eased(Ease::InOutSine);
                                                  }});
        // The value is rounded for display only: 3.7 is shown as 4.
        OnSlide("sliderValue", [this](float value) { Show("textValue", fmt::format("{:.0f}", value)); });
        OnClick("btnStar", [this] { Show("textStar", fmt::format("{}", ++stars)); });
        // An empty input is shown as the word "nothing", so that finishing without text is visible
        // too.
        Find<TextInput>("inputName").finished.Add({this, [this](const std::string& words) {
                                                       Show("textWritten", words.empty() ? "nothing" : words);
                                                   }});
        Find<Dropdown>("dropHour").SetChoices({"Dawn", "Noon", "Dusk", "Midnight"});
    }

    int presses = 0, stars = 0;
};

}  // namespace

void BeginWidgetsPage(Object& page) { page.Add<WidgetsPage>(); }

}  // namespace app
