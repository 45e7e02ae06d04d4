#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"

namespace common {

/// Makes coins fly to their counter. All coins in a container first jump aside and then fly there together. The
/// container is hidden between flights. The courtyard's coins fly by FlyGold (parking/base/screens/overlays.h) instead.
///
///     flyCoins.emplace(*objFlyCoins, *imgIcon, Bind<&HomeMenuUI::RefreshCoins>(this));
///     flyCoins->StartFlyCoin();
class FlyCoinAnima : public Tracked {
public:
    FlyCoinAnima(Object& coinRoot, Object& target, Delegate<void()> onFlyComplete, Delegate<void()> onFlyStart = {});
    FlyCoinAnima(Object& coinRoot, Vec3 target, Delegate<void()> onFlyComplete, Delegate<void()> onFlyStart = {});

    float minFlyTime = .5f, maxFlyTime = .7f;

    /// Starts the flight of all coins. Does nothing while they are flying.
    void StartFlyCoin();
    bool IsFlying() const { return flySequence.IsRunning(); }
    /// Stops the coins where they are, without calling `onFlyComplete`.
    void KillAnimaSqe() { KillTween(flySequence); }

    void SetAfterCoinFlyCom(Delegate<void()> callback) { onFlyComplete = std::move(callback); }
    /// Sets the target in world coordinates, for use without a target object.
    void UpdateTargetPos(Vec3 target) { flyTargetPos = target; }

private:
    void Arrive();
    Tween Fly(Object& coin) const;

    Ref<Object> coinRoot, flyTarget;
    Vec3 flyTargetPos{0};
    Delegate<void()> onFlyStart, onFlyComplete;
    Tween flySequence;
};

}  // namespace common
