#pragma once
#include "engine/core/describe.h"
#include "engine/models/strewn.h"

#include <string>

namespace engine {

/// Lets the parts of a model move as the beginnings of their names say, by themselves:
///
///     spin  turn      like sails, like a carousel
///     sway  bob       leans to and fro, rises and sinks
///     steam           white puffs rise there
///
/// or with the way that the model goes, however it is moved:
///
///     legL  legR  handL  handR  body    of whoever walks
///     wheel                             of whoever drives
class MovingParts : public Component {
public:
    float stride = 3;                   ///< after so many of its units a walker has the same foot in front again
    std::string puff = "effect/steam";  ///< the model of a puff

    /// What a movement depends on.
    struct Moment {
        float time;    ///< seconds
        float step;    ///< of walking, as an angle
        float effort;  ///< 0: stands, 1: is under way
        float way;     ///< gone so far
    };

protected:
    void Enabled() override;
    void Disabled() override;
    void Step(float seconds) override;

private:
    struct Movement {
        std::string_view name;
        Transform::Sway (*at)(const Moment& now, const Transform& part);
        bool isWalking = false;  ///< with the way
    };
    static const Movement movements[];
    struct Part {
        Ref<Object> object;
        const Movement* movement;
    };
    void Find(const Object& below);
    void Walk(float seconds);
    void Steam(float seconds);

    std::vector<Part> parts;
    std::vector<Ref<Object>> spouts;
    Ref<Object> steam;  ///< the model of a puff, never shown itself
    Moment now{0, 0, 0, 0};
    Vec3 lastPlace{0};
    float untilPuff = 0;
    bool isStill = false;  ///< nothing has to be shown that goes with the way
};
DESCRIBE(MovingParts, stride, puff)

}  // namespace engine
