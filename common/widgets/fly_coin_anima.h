#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"

namespace common {

/// Coins that fly to their counter: all that lie in a container first jump aside and then go there together. The
/// container is hidden between flights.
///
///     flyCoins.emplace(*objFlyCoins, *imgIcon, Bind<&HomeMenuUI::RefreshCoins>(this));
///     flyCoins->StartFlyCoin();
class FlyCoinAnima : public Tracked {
public:
    FlyCoinAnima(Object& coinRoot, Object& target, Delegate<void()> onFlyComplete, Delegate<void()> onFlyStart = {});
    FlyCoinAnima(Object& coinRoot, Vec3 target, Delegate<void()> onFlyComplete, Delegate<void()> onFlyStart = {});

    float minFlyTime = .5f, maxFlyTime = .7f;

    /// While some fly nothing happens.
    void StartFlyCoin();
    bool IsFlying() const { return flySequence.IsRunning(); }
    /// They stay where they are, and nobody is told.
    void KillAnimaSqe() { KillTween(flySequence); }

    void SetAfterCoinFlyCom(Delegate<void()> callback) { onFlyComplete = std::move(callback); }
    /// A point of the world, if there is no object to fly to.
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
