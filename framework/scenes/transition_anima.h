#pragma once
#include "engine/core/task.h"
#include "engine/motion/tween.h"
#include "engine/platform/frame_pace.h"
#include "engine/ui/image.h"
#include "framework/updates/kept_component.h"

#include <functional>
#include <optional>
#include <vector>

namespace framework {

/// The black cover between two scenes, above everything and taking every tap. The names mean the scene: Hide covers it,
/// Show lets it be seen again.
class TransitionAnima : public Component, public KeptComponent<TransitionAnima> {
public:
    static constexpr std::string_view ObjectName = "TransitionAnimaView";

    /// Both call back when they are through; at once when it is like that already. The first Show of all begins in the
    /// dark.
    void Show(std::function<void()> onShown = {}) { Fade(State::Shown, std::move(onShown)); }
    void Hide(std::function<void()> onHidden = {}) { Fade(State::Hidden, std::move(onHidden)); }
    bool IsHidden() const { return state == State::Hidden; }

private:
    enum class State { None, Shown, Hidden };

    void Created() override;
    void Fade(State wanted, std::function<void()> onDone);
    Task<> WaitForPictures();

    State state = State::None;
    Ref<Image> cover;
    Tween fading;
    TaskScope scope;
    std::optional<Hurry> hurry;                  ///< while all is dark
    std::vector<std::function<void()>> waiting;  ///< who asked for the same while it was on its way
};

}  // namespace framework
