/*
 * Keeps a thing's model as the first child of its object and changes how that model looks:
 * standing or hanging, pulsing, wobbling, or replaced for a moment by an animation. The animation
 * is a second child that hides the model, and SetState is what ends it and brings the model back.
 * LoadModel finishes with SetState too, so a new model takes over the state of the old one.
 */
#include "sorting/level/cupboard/item_entity.h"

#include "engine/content/content.h"
#include "engine/core/random.h"
#include "engine/models/models.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "framework/log/c_log.h"
#include "sorting/base/tables/model_name.h"

namespace sorting {

namespace {

/// Returns a random palette, such as "Thing/seeds_1_a", for a thing that comes in several colours, or nullptr for
/// others.
PalettePtr DrawColours(const std::string& name) {
    std::vector<std::string> palettes;
    for (const char letter : {'a', 'b', 'c'}) {
        // If only "_a" and "_c" exist, the list has two entries and the draw below is between 0
        // and 1.
        std::string palette = name + "_" + letter;
        if (Content::Instance().Has("models/" + palette)) palettes.push_back(std::move(palette));
    }
    if (palettes.empty()) return nullptr;
    return Models::Instance().GetPalette(palettes[Random::Shared().Int(0, int(palettes.size()) - 1)]);
}

}  // namespace

ItemEntity& ItemEntity::Create(Object& parent, const std::string& look) {
    auto& thing = Object::Create("thing", &parent).Add<ItemEntity>();
    thing.LoadModel(look);
    return thing;
}

void ItemEntity::LoadModel(const std::string& look) {
    while (object.ChildCount() > 0) Model().DestroyNow();
    const std::string name = ModelName(look);
    Object& model = Models::Instance().Build(name, &object);
    // One palette is drawn for the whole model, so its parts match; loading again draws anew.
    if (const PalettePtr palette = DrawColours(name))
        for (Solid* solid : model.GetAll<Solid>()) solid->SetPalette(palette);
    model.SetLayerBelow(object.layer);
    SetState(inGridType);
}

void ItemEntity::SetState(GridType gridType) {
    inGridType = gridType;
    if (hangingUp) hangingUp->DestroyNow();
    Model().SetActive(true);
    Object* look = Model().FindBelow("look");
    Object* hung = Model().FindBelow("hung");
    // A model without both parts looks the same everywhere.
    if (!look || !hung) return;
    look->SetActive(!Hangs(gridType));
    hung->SetActive(Hangs(gridType));
}

void ItemEntity::Pulse() {
    constexpr float small = .8f, large = 1.2f, seconds = .2f;
    // Stops an unfinished pulse, which would go on scaling against this one.
    StopTweensOf(object);
    transform.SetScale(small);
    Sequence pulse;
    pulse.Append(ScaleTo(object, large, seconds)).Append(ScaleTo(object, 1, seconds).Eased(Ease::InOutSine));
    pulse.Run(object);
}

void ItemEntity::HangUp(const std::string& look) {
    const std::string name = ModelName(look);
    if (!Content::Instance().Has("models/" + name)) return CLog::Log("未找到" + look);
    tasks.Run(&ItemEntity::ShowHangingUp, this, name);
}

Task<> ItemEntity::ShowHangingUp(std::string name) {
    Object& moving = Models::Instance().Build(name, &object);
    moving.Add<MovingParts>();
    moving.SetLayerBelow(object.layer);
    Model().SetActive(false);
    // Remembers this very animation. If SetState or LoadModel removes it during the wait, the
    // reference is empty and the state stays untouched.
    const Ref<Object> shown = hangingUp = &moving;
    co_await Seconds(1.2);
    if (shown) SetState(inGridType);
}

void ItemEntity::Shake(bool isShaking) {
    constexpr float degrees = 1.8f, seconds = .1f;
    KillTween(wobble);
    // Stopping in mid-swing would otherwise leave the model tilted.
    Model().transform.SetAngles(Vec3(0));
    if (!isShaking) return;
    Model().transform.SetAngles({0, 0, -degrees});
    // Swings between -1.8 and 1.8 degrees. The random delay of up to 0.1 seconds keeps several
    // things from wobbling in step.
    wobble = TurnTo(Model(), {0, 0, degrees}, seconds)
                 .Eased(Ease::InOutSine)
                 .After(Random::Shared().Float(0, seconds))
                 .Yoyo();
}

}  // namespace sorting
