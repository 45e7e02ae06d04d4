/*
 * Places faces and a pointing hand on the UI over points of the scene, which ToWidget projects
 * through the main camera. The static methods look up the open screen and do nothing while it or
 * its template is missing. Show takes a face from a pool and starts its animation; LateStep then
 * moves the face with its car until the animation deactivates it, which also returns it to the
 * pool. The hand is a single object, and its endless slide is kept in `sliding` so that it can be
 * stopped.
 */
#include "parking/level/signs/game_show_sprite_ui.h"

#include "engine/ui/canvas.h"
#include "framework/tools/random_helper.h"
#include "parking/level/courtyard/courtyard.h"

#include <algorithm>

namespace parking {

Vec2 ToWidget(const Object& widget, Vec3 scenePoint) {
    const Camera* camera = Camera::Find("Main Camera");
    return camera ? Canvas::ToRect(widget, camera->ToScreen(scenePoint)) : Vec2(0);
}

// ---- faces

void GameEmoji::Show(CarView& car, bool follows) {
    constexpr float seconds = 1;
    followed = &car;
    object.SetActive(true);
    // TakeFace may return a face that is still showing for this car. Without this, its old
    // animation would compete for the scale and could hide the face too early.
    StopTweensOf(object);
    Place();
    const Delegate<void()> end(this, [this] { object.SetActive(false); });
    transform.SetScale(0);
    Sequence life;
    life.Append(ScaleTo(object, 1, .16f).Eased(Ease::OutBack));
    // A following face lasts .16 + .7 + .14 = 1 second. The other kind starts to shrink as soon as
    // it has grown, over a full second.
    if (follows) life.Wait(seconds - .3f);
    life.Append(ScaleTo(object, 0, follows ? .14f : seconds).Eased(Ease::InCubic));
    life.Run(object).Then(end);
}

/// Follows the car, and disappears with it, for example when the player leaves for the village.
void GameEmoji::LateStep(float) {
    if (followed && followed->object && followed->object->IsActiveInScene()) return Place();
    StopTweensOf(object);
    object.SetActive(false);
}

// Reads `followed` without a check, so the car must exist: Show sets it just before the call, and
// LateStep tests it first.
void GameEmoji::Place() {
    if (object.Parent()) transform.SetPosition(Vec3(ToWidget(*object.Parent(), followed->Top()), 0));
}

void GameShowSpriteUI::InitializeComponent() {
    model = Get("emoji");
    hand = Get("guideFingerRect");
}

// Prefers the active face of the same car, so that a car doesn't get two, then an inactive one. A
// new copy is made if neither exists.
GameEmoji& GameShowSpriteUI::TakeFace(const CarView& car) {
    const auto isOf = [&](const Ref<GameEmoji>& face) { return face->object.IsActive() && face->IsFor(car); };
    const auto isFree = [](const Ref<GameEmoji>& face) { return !face->object.IsActive(); };
    auto found = std::ranges::find_if(faces, isOf);
    if (found == faces.end()) found = std::ranges::find_if(faces, isFree);
    if (found != faces.end()) return *found->Get();
    return *faces.emplace_back(model->Copy(model->Parent()).Get<GameEmoji>()).Get();
}

void GameShowSpriteUI::Show(CarView& car, bool isGlad) {
    auto* screen = UIModule::GetUI<GameShowSpriteUI>();
    if (!screen || !screen->model) return;
    GameEmoji& face = screen->TakeFace(car);
    const std::string name = isGlad ? "emoji_Success2" : fmt::format("Face0{}", RandomHelper::Random(1, 2));
    SetSpriteNow(face.object.Get<Image>(), name, "GameSceneNew");
    face.Show(car, isGlad);
}

// ---- the hand

bool GameShowSpriteUI::ShowGuide(const CarView& car, Vec2 direction, Delegate<void()> eachTime) {
    auto* screen = UIModule::GetUI<GameShowSpriteUI>();
    if (!screen || !screen->hand) return false;
    Object& hand = *screen->hand.Get();
    const float half = float(car.plan.place.length) / 2;
    // For a car of length 4 and a direction of length 1, the slide ends 3 units from the car's
    // position.
    const Vec2 from = car.Pose().place, to = from + direction * (half + 1);
    KillTween(screen->sliding);
    hand.SetActive(true);
    hand.transform.SetPosition(Vec3(ToWidget(*hand.Parent(), OnGround(from, 1)), 0));
    // Computed once per call, so the slide doesn't follow later movements of the car or camera.
    const Vec3 end(ToWidget(*hand.Parent(), OnGround(to, 1)), 0);
    screen->sliding = MoveLocalTo(hand, end, 1).Eased(Ease::InOutQuad).Restart().EachLoop(std::move(eachTime));
    return true;
}

void GameShowSpriteUI::StopGuide() {
    auto* screen = UIModule::GetUI<GameShowSpriteUI>();
    if (!screen || !screen->hand) return;
    KillTween(screen->sliding);
    screen->hand->SetActive(false);
}

}  // namespace parking
