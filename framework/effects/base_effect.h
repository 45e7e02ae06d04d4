#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "engine/scene/sorted.h"
#include "framework/effects/effect_data.h"

#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace framework {

/// Where an effect appears, and where to if it moves.
struct EffectPlace {
    static constexpr int automatic = -1;   ///< one above the canvas around it; without a parent in front
    static constexpr int asDrawn = -9999;  ///< as its template says

    Vec3 position{0}, rotation{0};           ///< in its parent
    Vec3 target{0};                          ///< in the world: where it flies or reaches to
    float time = 1.3f;                       ///< seconds of its flight
    Object* parent = nullptr;                ///< none: the whole interface, or the scene. A line begins at its parent
    SortingLayer layer = SortingLayer::Top;  ///< counts with an order of its own
    int order = automatic;
    Delegate<void()> arrived = {};  ///< called for every piece that reaches the target
};

/// An effect that is on its way or to be seen. It may end at any time: who keeps one keeps a Ref.
class BaseEffect : public Tracked {
public:
    BaseEffect(const EffectData& data, const EffectPlace& place, Object& parent);
    ~BaseEffect() override;

    const int UID;  ///< never comes twice
    const EffectData Config;

    /// None until its template has come.
    Object* SceneObject() const { return object.Get(); }
    void SetPosition(Vec3 position);
    void SetWorldPosition(Vec3 position);
    void SetActive(bool active);
    void SetOrder(SortingLayer layer, int order);

protected:
    /// Until it is over.
    virtual Task<> Play();
    bool IsThere() const { return bool(object); }

    EffectPlace place;
    Ref<Object> object;

private:
    friend class EffectModule;
    /// Loads and plays it, and then says so. What can't be loaded is over.
    void Start(Delegate<void(int uid)> onComplete) { tasks.Run(&BaseEffect::Run, this, std::move(onComplete)); }
    Task<> Run(Delegate<void(int uid)> onComplete);
    void Put(Object& loaded);
    void ApplyOrder();

    Ref<Object> parent;
    bool isActive = true;
    std::optional<Vec3> worldPosition;
    std::vector<std::pair<Ref<Component>, int>> drawnOrders;  ///< of what in the template has an order of its own
    TaskScope tasks;
};

/// Flies to its target, and is over there.
class FlyEffect : public BaseEffect {
public:
    using BaseEffect::BaseEffect;

private:
    Task<> Play() override;
};

/// Reaches from its parent to its target. Its template is 256 units long, upwards.
class LineEffect : public BaseEffect {
public:
    LineEffect(const EffectData& data, const EffectPlace& place, Object& root);

private:
    Task<> Play() override;
    const Vec3 start;
};

}  // namespace framework
