/*
 * Fills the village with the pieces that the player owns, puts a sign at each place and turns taps
 * on houses into visits to the shop. The first Enter builds everything and subscribes to the
 * events; later ones only choose new suggestions and restart the flight to the next house.
 * Afterwards changes arrive through events: OnChanged adds the missing pieces, and Refresh updates
 * the signs while the village is visible. `shown` records what each place already contains, so
 * that no piece is built twice.
 */
#include "parking/home/village/places.h"

#include "engine/core/strings.h"
#include "engine/models/models.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "engine/physics/box.h"
#include "engine/scene/template.h"
#include "engine/ui/input_block.h"
#include "engine/ui/pointer.h"
#include "framework/input/input_manager.h"
#include "framework/language/lang_module.h"
#include "framework/tools/random_helper.h"
#include "parking/base/tips/tip_text_ui.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/village/decorate_ui.h"
#include "parking/home/village/village_scene.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"

namespace parking {

namespace {

/// Shows dust that flies apart where a piece has landed. It starts at the distance `edge`.
void RaiseDust(Object& piece, float edge, float size) {
    constexpr float way = 6, seconds = .6f;
    Object& dust = Models::Instance().Build("effect/KELP_jianzhu_luoxia", piece.Parent());
    dust.transform.SetPosition(piece.transform.Position());
    dust.SetLayerBelow(piece.layer);
    for (const Solid* solid : dust.GetAll<Solid>()) {
        Object& puff = solid->object;
        const Vec3 place = puff.transform.Position();
        const float distance = glm::length(place);
        // A part in the centre has no direction in which to fly, and the division below would
        // fail.
        if (distance == 0) continue;
        // Scaling the position moves the puff outwards along its own direction. At distance 2 with
        // an edge of 18 the factor is 1 + 18 / 2 = 10, so it starts at 20 and ends at 2 * (1 + 24
        // / 2) = 26.
        puff.transform.SetPosition(place * (1 + edge / distance));
        puff.transform.SetScale(size);
        MoveLocalTo(puff, place * (1 + (edge + way) / distance), seconds).Eased(Ease::OutQuad).OnRealTime();
        ScaleTo(puff, 0, seconds).Eased(Ease::InQuad).OnRealTime();
    }
    // Lasts as long as the tweens of the puffs, and then removes the whole effect.
    ScaleTo(dust, 1, seconds).OnRealTime().Then(Bind<&Object::Destroy>(&dust));
}

/// A house grows out of the ground; everything else falls from above and squashes a little.
void ShowArrival(Object& piece, bool isHouse) {
    Sequence coming;
    if (isHouse) {
        piece.transform.SetScale(0);
        coming.Append(ScaleTo(piece, 1.06f, .7f).Eased(Ease::OutQuad));
        // The dust rises when the house is at its largest, just before it settles back from 1.06
        // to 1.
        coming.Call(Delegate<void()>(&piece, [&piece] { RaiseDust(piece, 18, 3.6f); }));
        coming.Append(ScaleTo(piece, 1, .15f));
    } else {
        constexpr float height = 14, squash = .12f;
        // The final position is read before the piece is lifted, so the caller must have placed
        // the piece already.
        const Vec3 place = piece.transform.Position();
        piece.transform.SetPosition(place + Vec3(0, height, 0));
        coming.Append(MoveLocalTo(piece, place, .26f).Eased(Ease::InQuad));
        coming.Call(Delegate<void()>(&piece, [&piece] { RaiseDust(piece, 0, 1); }));
        // The piece gets wider as it gets flatter: 1.12 across and .88 high.
        coming.Append(ScaleTo(piece, Vec3(1 + squash, 1 - squash, 1 + squash), .06f));
        coming.Append(ScaleTo(piece, 1, .12f));
    }
    coming.Run(piece).OnRealTime();
}

/// Lets the player drag the village by a sign without clicking the sign. During a lesson nothing can be dragged, and
/// each tap is a click.
class MovedBySigns : public Component, public PointerHandler {
    bool Handles(PointerKind kind) const override { return kind == PointerKind::Drag && !UIModule::GetUI("GuideUI"); }
    void OnPointer(PointerKind, const PointerEvent&) override {}
};

void AddPiece(const DecorateConfig& row, Object& place, bool isNew) {
    Object& piece = Models::Instance().Build("Decorate/" + row.res, &place);
    std::vector<float> numbers;
    for (const std::string& text : row.elements) numbers.push_back(ParseNumber<float>(text).value_or(0));
    // The numbers are x, y, z and the turn in degrees. Missing ones become 0 here, as unreadable
    // ones did above, so the four indexes below are valid.
    numbers.resize(4);
    piece.transform.SetPosition({numbers[0], numbers[1], numbers[2]});
    piece.transform.SetAngles({0, numbers[3], 0});
    piece.Add<MovingParts>();
    piece.SetLayerBelow(VillageScene::layer);
    if (isNew) ShowArrival(piece, HouseOf(row.type) == &row);
}

}  // namespace

void Places::Enter() {
    if (views.empty()) Build();
    Suggest();
    // Ends a flight still pending from an earlier visit, so that two never compete for the camera.
    tasks.Cancel();
    if (Lessons().IsAllOver()) tasks.Run(&Places::ShowNextHouse, this);
}

void Places::Build() {
    for (const auto& [area, place] : VillageScene::Instance().Places()) {
        // These pieces were bought earlier, so they appear without the arrival animation.
        AddPieces(area, false);
        Object& signs = Template::Get("ui/SceneView/AreaView").Instantiate(&VillageScene::Instance().SignsOf(area));
        signs.SetLayerBelow(VillageScene::layer);
        signs.Add<MovedBySigns>();
        Owned<AreaView>& view = views[area] = Owned<AreaView>(new AreaView(area));
        view->BindObject(signs);
    }
    VillageScene::Instance().onFarChanged.Add(Bind<&Places::Refresh>(this));
    VillageScene::Instance().onLookedAround.Add(Bind<&Places::HideCoveredSigns>(this));
    Village().onChanged.Add(Bind<&Places::OnChanged>(this));
    Village().onAdded.Add(Bind<&Places::OnBuilt>(this));
    Offers().onChanged.Add(Bind<&Places::OnOffers>(this));
    Buffs().onChanged.Add(Bind<&Places::Refresh>(this));
    InputManager::Instance().onClick.Add(Bind<&Places::OnTap>(this));
}

void Places::Refresh() {
    // Signs are left alone while the village is hidden; Enter catches up, since Suggest ends with
    // a Refresh.
    if (!VillageScene::Instance().IsShown()) return;
    for (const auto& [area, view] : views) view->Refresh();
}

void Places::HideCoveredSigns() {
    for (const auto& [area, view] : views) view->HideIfCovered(covers);
}

void Places::OnChanged(int area) {
    const auto view = views.find(area);
    // Before Build there are no views, and Build will add the pieces of all places anyway.
    if (view == views.end()) return;
    AddPieces(area, VillageScene::Instance().IsShown());
    if (VillageScene::Instance().IsShown()) view->second->Refresh();
}

void Places::AddPieces(int area, bool isNew) {
    // Relies on DecorateId growing only at its end. With 3 pieces shown and 5 owned, the loop adds
    // those at the indexes 3 and 4.
    std::vector<int>& there = shown[area];
    const std::vector<int>& owned = Village().Area(area).DecorateId;
    for (size_t i = there.size(); i < owned.size(); ++i) {
        // The id is noted even if the table has no row for it; otherwise the two lists would no
        // longer match by index.
        there.push_back(owned[i]);
        if (const DecorateConfig* row = TableOf<DecorateConfig>().Find(owned[i]))
            AddPiece(*row, *VillageScene::Instance().Places().at(area).Get(), isNew);
    }
}

// ---- the camera

void Places::LookAt(int area) {
    VillageScene::Instance().LookAt(area);
    // All signs are told, not just the one at this place, and LookAway has to undo it for all of
    // them.
    for (const auto& [each, view] : views) view->SetLookedAt(true);
}

Task<> Places::WaitAndLookAway() {
    constexpr float seconds = 1.3f;
    // Input stays blocked until this task ends, so the player cannot interfere before the camera
    // is released.
    const InputBlock block;
    co_await RealSeconds(seconds);
    LookAway();
}

void Places::LookAway() {
    VillageScene::Instance().LookAway();
    for (const auto& [each, view] : views) view->SetLookedAt(false);
    Refresh();
}

Task<> Places::ShowNextHouse() {
    constexpr int lastWithHand = 102;  // by the third place everybody knows how to build
    co_await Seconds(1);
    const DecorateConfig* house = Village().NextHouse();
    const Ref<GodViewCamera> camera = VillageScene::Instance().camera;
    // The second of waiting gives the player time to act. Whoever has moved the camera or focused
    // on a place by then is not carried off.
    if (!house || camera->IsFocused() || camera->IsHandled()) co_return;
    const int area = house->type;
    co_await VillageScene::Instance().FlyTo(area);
    if (const auto view = views.find(area); view != views.end() && area <= lastWithHand) view->second->ShowFinger();
}

// ---- suggestions

void Places::SetUnaffordableArea(int area) {
    // Must be stored before the call, because the listener in MainUI reads it to decide on the
    // gold boost and its amount.
    unaffordableArea = area;
    onUnaffordable();
}

int Places::SuggestedAt(int area) const {
    const auto found = suggested.find(area);
    return found == suggested.end() ? 0 : found->second;
}

// Picks at most one place among the open and one among the built ones, each with a random piece on
// offer. Until all lessons are over there are no suggestions, but the signs are still refreshed to
// drop old ones.
void Places::Suggest() {
    suggested.clear();
    for (const AreaState state : {AreaState::Open, AreaState::Built}) {
        std::vector<int> places;
        for (const BuildAreaItemData& area : Village().Areas())
            if (area.State() == state && !Offers().Of(area.id).empty()) places.push_back(area.id);
        if (places.empty() || !Lessons().IsAllOver()) continue;
        const int place = RandomHelper::Pick(places);
        suggested[place] = RandomHelper::Pick(Offers().Of(place)).decorateId;
    }
    Refresh();
}

void Places::OnTap(float x, float y) {
    VillageScene& scene = VillageScene::Instance();
    if (!scene.IsShown() || scene.camera->IsFocused() || !Lessons().IsOver(stepOfFirstGold)) return;
    const Camera& eye = *scene.camera->object.Get<Camera>();
    const auto hit = Boxes::Instance().FirstHit(eye.RayThrough({x, y}));
    if (!hit) return;
    // Only a box that belongs to a place counts; when the ray meets another one first, the tap
    // does nothing.
    const auto place =
        std::ranges::find_if(scene.Places(), [&](const auto& each) { return each.second.Get() == &hit->box->object; });
    if (place == scene.Places().end() || !Village().Area(place->first).IsBuilt()) return;
    // A place at which a lesson points can be tapped through the dark background.
    const auto* lesson = place->second->Get<GuideTarget>();
    // A tap on a widget belongs to that widget, not to the house behind it.
    if (InputManager::Instance().HasPressedWidget() && !(lesson && lesson->IsLifted())) return;
    if (Village().IsComplete(place->first)) return TipTextUI::Say(LangModule::Get("KELPS_Area_DecorateComplete"));
    OpenShop(place->first);
}

void Places::OpenShop(int area) {
    UIModule::Show<DecorateUI>(area);
    GuideTargets::Tapped(*VillageScene::Instance().Places().at(area).Get());
}

}  // namespace parking
