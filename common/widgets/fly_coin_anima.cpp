/*
 * StartFlyCoin() shows the container and joins one tween for each active coin into a sequence that
 * ends in Arrive(). Arrive() hides the container, puts the coins back and reports completion. A
 * killed flight skips Arrive(), so its coins stay visible and the next flight starts from where
 * they are.
 */
#include "common/widgets/fly_coin_anima.h"

#include "engine/core/random.h"

#include <array>
#include <cmath>
#include <numbers>

namespace common {

namespace {
constexpr float jump = 1;  ///< world units
}

FlyCoinAnima::FlyCoinAnima(Object& coinRoot, Object& target, Delegate<void()> onComplete, Delegate<void()> onStart)
    : coinRoot(&coinRoot), flyTarget(&target), onFlyStart(std::move(onStart)), onFlyComplete(std::move(onComplete)) {}

FlyCoinAnima::FlyCoinAnima(Object& coinRoot, Vec3 target, Delegate<void()> onComplete, Delegate<void()> onStart)
    : coinRoot(&coinRoot), flyTargetPos(target), onFlyStart(std::move(onStart)), onFlyComplete(std::move(onComplete)) {}

void FlyCoinAnima::StartFlyCoin() {
    if (!coinRoot || flySequence.IsRunning()) return;
    // Runs before Fly() reads the target, so the handler can still change it.
    onFlyStart();
    coinRoot->SetActive(true);
    Sequence flight;
    for (Object* coin : coinRoot->Children())
        if (coin->IsActive()) flight.Join(Fly(*coin));
    flySequence = flight.Run(*this).OnRealTime().Then(Bind<&FlyCoinAnima::Arrive>(this));
}

Tween FlyCoinAnima::Fly(Object& coin) const {
    const float angle = Random::Shared().Float(0, 2 * std::numbers::pi_v<float>);
    const Vec3 aside = coin.transform.WorldPosition() + Vec3(std::cos(angle), std::sin(angle), 0) * jump;
    const Vec3 target = flyTarget ? flyTarget->transform.WorldPosition() : flyTargetPos;
    // The way points are converted to the container's space, in which its coins move. The target
    // is read once, so coins don't follow one that moves during the flight.
    const std::array<Vec3, 2> way = {coinRoot->transform.ToLocal(aside), coinRoot->transform.ToLocal(target)};
    return MoveAlong(coin, way, Random::Shared().Float(minFlyTime, maxFlyTime), Bend::Straight);
}

void FlyCoinAnima::Arrive() {
    if (coinRoot) {
        coinRoot->SetActive(false);
        for (Object* coin : coinRoot->Children()) coin->transform.SetAnchoredPosition(Vec2(0));
    }
    onFlyComplete();
}

}  // namespace common
