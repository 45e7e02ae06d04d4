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
    canvas.camera = "TransitionCamera";  // scenes come and go with theirs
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
    fading.Complete();  // whoever waits for the other way has waited long enough
    state = wanted;
    const bool isShown = wanted == State::Shown;
    scope.Cancel();
    if (!isShown) hurry.reset();
    cover->object.SetActive(true);
    cover->SetAlpha(isShown ? 1 : 0);
    fading = FadeTo(cover->object, isShown ? 0 : 1, fadeSeconds)
                 .OnRealTime()
                 .Then(Delegate<void()>(this, [this, isShown, onDone = std::move(onDone)] {
                     if (isShown)
                         cover->object.SetActive(false);
                     else
                         hurry.emplace();
                     const auto others = std::exchange(waiting, {});
                     if (onDone) onDone();
                     for (const auto& each : others) each();
                 }));
    if (isShown) scope.Run(&TransitionAnima::WaitForPictures, this);
}

/// A new scene draws its first two pictures slowly. They stay in the dark, and it gets light evenly after them.
Task<> TransitionAnima::WaitForPictures() {
    fading.Pause();
    for (int i = 0; i < 3; ++i) co_await NextFrame();
    hurry.reset();
    fading.Resume();
}

}  // namespace framework
