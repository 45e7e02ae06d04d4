#include "framework/scenes/transition_anima.h"

#include "engine/ui/canvas.h"
#include "engine/ui/looks.h"

namespace framework {

namespace {
constexpr float fadeSeconds = .5f, depth = 100;
constexpr int order = 9999;
}  // namespace

void TransitionAnima::Created() {
    Canvas& canvas = object.Add<Canvas>();
    canvas.layer = SortingLayer::Top;
    canvas.order = order;
    canvas.camera = "TransitionCamera";  // its own, since those of the scenes come and go
    Camera& camera = Object::Create(canvas.camera, &object).Add<Camera>();
    camera.depth = depth;
    camera.visibleLayers = 0;  // only its canvas, not the scene
    object.Add<CanvasScaler>();

    cover = &Object::Create("imgObj", &object).Add<Image>();
    cover->transform.FillParent();
    cover->takesTaps = true;
    cover->SetColor(Color{0, 0, 0, 0});
    cover->object.SetActive(false);
}

void TransitionAnima::Fade(State wanted, std::function<void()> onDone) {
    if (state == wanted) {
        if (onDone && fading.IsRunning())
            waiting.push_back(std::move(onDone));
        else if (onDone)
            onDone();
        return;
    }
    fading.Complete();  // also calls the callbacks that wait for the opposite fade
    state = wanted;
    const bool isShown = wanted == State::Shown;
    scope.Cancel();
    if (!isShown) unpacedFrames.reset();
    cover->object.SetActive(true);
    cover->SetAlpha(isShown ? 1 : 0);
    fading = FadeTo(cover->object, isShown ? 0 : 1, fadeSeconds)
                 .OnRealTime()
                 .Then(Delegate<void()>(this, [this, isShown, onDone = std::move(onDone)] {
                     if (isShown)
                         cover->object.SetActive(false);
                     else
                         unpacedFrames.emplace();
                     const auto others = std::exchange(waiting, {});
                     if (onDone) onDone();
                     for (const auto& each : others) each();
                 }));
    if (isShown) scope.Run(&TransitionAnima::WaitForPictures, this);
}

/// Delays the fade until the slow first frames of a new scene are over, so that it runs smoothly.
Task<> TransitionAnima::WaitForPictures() {
    fading.Pause();
    for (int i = 0; i < 3; ++i) co_await NextFrame();
    unpacedFrames.reset();
    fading.Resume();
}

}  // namespace framework
