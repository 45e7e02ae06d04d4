/*
 * Shows effects from the table and owns them until they end or are closed. Show finds the row,
 * chooses a parent and a class, and starts the effect; its id is the key in `effects`. Erasing an
 * entry destroys the effect together with its object, whether through OnComplete, Close or
 * CloseAll. The common parents are created on first use.
 */
#include "framework/effects/effect_module.h"

#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"

namespace framework {

namespace {
constexpr int lineOrder = 100;

/// Creates an object as large as its parent.
Object& Layer(std::string name, Object* parent) {
    Object& layer = Object::Create(std::move(name), parent);
    layer.transform.FillParent();
    return layer;
}
}  // namespace

EffectModule& EffectModule::Instance() { return GameFrameEntry::GetModule<EffectModule>(); }

void EffectModule::Shutdown() {
    // The effects go before the roots, so they remove their own objects while their parents still
    // exist.
    effects.clear();
    table.Forget();
    for (Ref<Object>* root : {&uiRoot, &worldRoot, &lineRoot})
        if (*root) (*root)->Destroy();
}

const EffectData* EffectModule::GetEffectDataById(int id) {
    const EffectData* row = Instance().table.Find(id);
    if (!row) CLog::Error(fmt::format("未找到ID[{}]为的特效", id));
    return row;
}

// Interface and flying effects share one root, and lines have a canvas of their own. Scene effects
// and unknown types use the last root. A root that has been destroyed is created again.
Object& EffectModule::RootOf(EffectKind kind) {
    UIModule& screens = GameFrameEntry::GetModule<UIModule>();
    if (kind == EffectKind::UI || kind == EffectKind::Fly) {
        if (!uiRoot) uiRoot = &Layer("_UIEffectRoot", screens.canvas.Get());
        return *uiRoot.Get();
    }
    if (kind == EffectKind::Line) {
        if (!lineRoot) {
            lineRoot = &Layer("_LineEffectRoot", screens.UIRoot.Get());
            Canvas& canvas = lineRoot->Add<Canvas>();
            canvas.layer = SortingLayer::Top;
            canvas.order = lineOrder;
            canvas.taps = false;
        }
        return *lineRoot.Get();
    }
    if (!worldRoot) {
        worldRoot = &Object::Create("__WorldEffectRoot");
        World::Instance().Keep(*worldRoot.Get());
    }
    return *worldRoot.Get();
}

int EffectModule::Show(int id, const EffectPlace& place) {
    const EffectData* data = GetEffectDataById(id);
    // Ids start at 1, so 0 can't be confused with an effect.
    if (!data) return 0;
    EffectModule& module = Instance();
    const auto kind = EffectKind(data->type);
    // For a line, the given parent only marks the starting point; the line itself is drawn under
    // the common root.
    const bool hasOwnRoot = !place.parent || kind == EffectKind::Line;
    Object& parent = hasOwnRoot ? module.RootOf(kind) : *place.parent;

    Owned<BaseEffect> effect;
    if (kind == EffectKind::Fly)
        effect.reset(new FlyEffect(*data, place, parent));
    else if (kind == EffectKind::Line)
        effect.reset(new LineEffect(*data, place, parent));
    else
        effect.reset(new BaseEffect(*data, place, parent));
    const int uid = effect->UID;
    // Entered before it starts, so that OnComplete finds the entry even if the effect ends at
    // once. `shown` may then be gone after Start, which is why the id was copied.
    BaseEffect& shown = *module.effects.emplace(uid, std::move(effect)).first->second;
    shown.Start(Bind<&EffectModule::OnComplete>(&module));
    return uid;
}

void EffectModule::OnComplete(int uid) { effects.erase(uid); }
void EffectModule::Close(int uid) { Instance().effects.erase(uid); }
void EffectModule::CloseAll() { Instance().effects.clear(); }

BaseEffect* EffectModule::Get(int uid) {
    const auto& effects = Instance().effects;
    const auto found = effects.find(uid);
    return found == effects.end() ? nullptr : found->second.get();
}

double EffectModule::GetEffectDuration(int uid) {
    const BaseEffect* effect = Get(uid);
    // 0 can mean that the effect has ended or that it has no fixed duration.
    return effect ? effect->Config.duration : 0;
}

}  // namespace framework
