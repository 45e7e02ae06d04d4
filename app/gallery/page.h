#pragma once
#include "engine/scene/object.h"
#include "engine/ui/button.h"
#include "engine/ui/slider.h"
#include "engine/ui/text.h"

#include <fmt/format.h>

#include <functional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace app {

/// Base class for the code of a gallery page. Its functions find elements of the page's template and react to them.
class Page : public engine::Component {
protected:
    /// Returns the element of the page's template with this name. Throws if there is none.
    engine::Object& Find(std::string_view name) const { return Found(object.FindBelow(name), name); }
    template <class T>
    T& Find(std::string_view name) const {
        return Found(Find(name).template Get<T>(), name);
    }
    void Show(std::string_view textName, std::string words) { Find<engine::Text>(textName).SetWords(std::move(words)); }
    void OnClick(std::string_view name, std::function<void()> function) {
        Find<engine::Button>(name).clicked.Add({this, std::move(function)});
    }
    /// Calls a function with the value of a slider: once immediately, and again whenever the value changes.
    void OnSlide(std::string_view name, std::function<void(float)> function) {
        engine::Slider& slider = Find<engine::Slider>(name);
        function(slider.Value());
        slider.changed.Add({this, std::move(function)});
    }
    /// Hides each button of these layouts when it is pressed. The button `showAll` brings all of them back.
    void HideWhatIsPressed(const std::vector<std::string>& layouts, std::string_view showAll) {
        for (const std::string& layout : layouts)
            for (engine::Object* each : Find(layout).Children())
                each->Get<engine::Button>()->clicked.Add({each, [each] { each->SetActive(false); }});
        OnClick(showAll, [this, layouts] {
            for (const std::string& layout : layouts)
                for (engine::Object* each : Find(layout).Children()) each->SetActive(true);
        });
    }

private:
    template <class T>
    T& Found(T* part, std::string_view name) const {
        if (part) return *part;
        throw std::runtime_error(fmt::format("{} has no such part as {}", object.name, name));
    }
};

}  // namespace app
