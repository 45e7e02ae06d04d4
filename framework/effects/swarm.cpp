/*
 * Builds one tween per child, which bursts out of the centre, waits its turn, flies along a curve
 * and is then hidden. FlyTo joins them into `flying`, which is stopped when the next flight
 * begins.
 */
#include "framework/effects/swarm.h"

#include "engine/core/random.h"
#include "engine/scene/object.h"

#include <cmath>
#include <numbers>

namespace framework {

void Swarm::FlyTo(Vec3 target, Delegate<void()> arrived) {
    flying.Stop();
    const Vec3 goal = transform.ToLocal(target);
    Random& random = Random::Shared();
    const int count = object.ChildCount();
    const float turn = random.Float(0, 1);
    Sequence swarm;
    for (int i = 0; i < count; ++i) {
        Object& piece = object.Child(i);
        StopTweensOf(piece);
        piece.SetActive(true);
        piece.transform.SetPosition(Vec3(0));
        piece.transform.SetScale(0);

        // Evenly around the centre, but varied each time.
        const float angle = (float(i) + turn) / float(count) * 2 * std::numbers::pi_v<float>;
        // With a spread of 120, pieces stop 36 to 60 units from the centre.
        const Vec3 out = Vec3(std::cos(angle), std::sin(angle), 0) * (spread / 2 * random.Float(.6f, 1));
        // `side` is perpendicular to the way and at most 22% as long, so the curves differ.
        const Vec3 way = goal - out, side = Vec3(-way.y, way.x, 0) * random.Float(-.22f, .22f);

        Sequence road;
        road.Append(MoveLocalTo(piece, out, burst)).Join(ScaleTo(piece, 1, burst).Eased(Ease::OutBack));
        // With the default times, piece 5 waits 0.2 s after the burst, leaves at 0.38 s and
        // arrives at 0.8 s.
        road.Wait(gap * float(i));
        road.Append(MoveAlong(piece, Path::Bow(out, out * 1.6f + side, out + way * .6f + side, goal), flight)
                        .Eased(Ease::InQuad));
        road.Join(ScaleTo(piece, endScale, flight).Eased(Ease::InQuad));
        road.Call(Delegate<void()>(&piece, [&piece] { piece.SetActive(false); }));
        road.Call(arrived);
        swarm.Join(road.Run(*this));
    }
    flying = swarm.Run(*this);
    if (onRealTime) flying.OnRealTime();
}

}  // namespace framework
