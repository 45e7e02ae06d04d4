#pragma once
#include "engine/scene/object.h"
#include "parking/base/yard/traffic.h"

#include <string>
#include <vector>

namespace parking {

/// How the pieces of a trail move, by the letters of their names. Lengths in cells, times in seconds.
struct TrailMotion {
    std::string_view trail, pieces;
    float height = 0;   ///< where they begin
    float rise = 0;     ///< a second
    float aside = 0;    ///< a second, away from the track
    float spin = 0;     ///< degrees a second, about all axes
    float swing = 0;    ///< degrees, to and fro
    float flutter = 0;  ///< wing beats a second
    float size = 1;     ///< in the end
    float life = .6f;
    bool isFlat = false;  ///< turns only about the upright axis
};

/// What cars leave behind: small things that are strewn while they drive.
class Trails : public Component {
public:
    /// "trail_petals"
    void Dress(const std::string& name);
    /// A car that drove for so long.
    void Strew(const Traffic::Pose& pose, Vec2 direction, int length, float seconds);
    /// A puff of smoke, once.
    void Puff(Vec2 place);

private:
    struct Piece {
        Ref<Object> object;
        const TrailMotion* motion;
        Vec3 speed;
        float age = 0, angle = 0;
    };
    void Step(float seconds) override;
    void Add(Object& models, int piece, const TrailMotion& motion, Vec3 place, Vec3 speed);
    static void Show(Piece& piece);

    Ref<Object> models, smoke;
    std::string trail;
    std::vector<Piece> pieces;
};

}  // namespace parking
