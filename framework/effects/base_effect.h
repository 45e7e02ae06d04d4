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

/// Where an effect appears, and where it moves to.
struct EffectPlace {
    static constexpr int automatic = -1;   ///< `order`: one above the parent's canvas, or in front without a parent
    static constexpr int asDrawn = -9999;  ///< `order`: as in the effect's template

    Vec3 position{0}, rotation{0};           ///< relative to the parent; angles in degrees
    Vec3 target{0};                          ///< world position to which the effect flies or reaches
    float time = 1.3f;                       ///< seconds that the flight takes
    Object* parent = nullptr;                ///< nullptr for the interface or the scene; a line effect starts at it
    SortingLayer layer = SortingLayer::Top;  ///< drawing layer, for an explicit `order`
    int order = automatic;
    Delegate<void()> arrived = {};  ///< called for every piece that reaches the target
};

/// An effect that is loading or visible. It may end at any time, so keep only a Ref to it.
class BaseEffect : public Tracked {
public:
    BaseEffect(const EffectData& data, const EffectPlace& place, Object& parent);
    ~BaseEffect() override;

    const int UID;  ///< identifies the effect; never reused
    const EffectData Config;

    /// Returns the effect's object, or nullptr until its template is loaded.
    Object* SceneObject() const { return object.Get(); }
    void SetPosition(Vec3 position);
    void SetWorldPosition(Vec3 position);
    void SetActive(bool active);
    void SetOrder(SortingLayer layer, int order);

protected:
    /// Plays the loaded effect and waits until it has ended.
    virtual Task<> Play();
    bool IsThere() const { return bool(object); }

    EffectPlace place;
    Ref<Object> object;

private:
    friend class EffectModule;
    /// Loads the effect, plays it and then calls back. An effect that can't be loaded ends at once.
    void Start(Delegate<void(int uid)> onComplete) { tasks.Run(&BaseEffect::Run, this, std::move(onComplete)); }
    Task<> Run(Delegate<void(int uid)> onComplete);
    void Put(Object& loaded);
    void ApplyOrder();

    Ref<Object> parent;
    bool isActive = true;
    std::optional<Vec3> worldPosition;
    std::vector<std::pair<Ref<Component>, int>> drawnOrders;  ///< components and their drawing order in the template
    TaskScope tasks;
};

/// An effect that flies to its target and ends there.
class FlyEffect : public BaseEffect {
public:
    using BaseEffect::BaseEffect;

private:
    Task<> Play() override;
};

/// An effect that is stretched from its parent to its target. Its template must be 256 units long and point upwards.
class LineEffect : public BaseEffect {
public:
    LineEffect(const EffectData& data, const EffectPlace& place, Object& root);

private:
    Task<> Play() override;
    const Vec3 start;
};

}  // namespace framework
