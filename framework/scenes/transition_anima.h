#pragma once
#include "engine/core/task.h"
#include "engine/motion/tween.h"
#include "engine/platform/frame_pace.h"
#include "engine/ui/image.h"
#include "framework/updates/singleton_component.h"

#include <functional>
#include <optional>
#include <vector>

namespace framework {

/// The black cover between two scenes, which lies above everything and blocks all taps. The names refer to the scene:
/// Hide covers it, Show reveals it.
class TransitionAnima : public Component, public SingletonComponent<TransitionAnima> {
public:
    static constexpr std::string_view ObjectName = "TransitionAnimaView";

    /// Fades the black cover out, so that the scene can be seen. Calls back at the end, or at once if the scene is
    /// already shown. The very first call starts from black.
    void Show(std::function<void()> onShown = {}) { Fade(State::Shown, std::move(onShown)); }
    /// Fades to black. Calls back at the end, or at once if the scene is already covered.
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
    std::optional<UnpacedFrames> unpacedFrames;  ///< lets frames follow without a pause while the cover is opaque
    std::vector<std::function<void()>> waiting;  ///< callbacks of repeated calls during the fade
};

}  // namespace framework
