#pragma once
#include "engine/core/describe.h"
#include "engine/models/model_emitter.h"

#include <string>

namespace engine {

/// Animates the parts of a model whose names begin with one of these words. Some move all the time:
///
///     spin  turn      rotate like sails, like a carousel
///     sway  bob       leans to and fro, rises and sinks
///     steam           white puffs rise there
///
/// Others move with the distance that the model covers, however it is moved:
///
///     legL  legR  handL  handR  body    of a walking figure
///     wheel                             of a vehicle
class MovingParts : public Component {
public:
    float stride = 3;                   ///< distance covered by a walker in two steps, in the model's units
    std::string puff = "effect/steam";  ///< the model of the puffs that rise from "steam"

    /// The state from which movements are calculated.
    struct Moment {
        float time;    ///< seconds
        float step;    ///< phase of the walking cycle, in radians
        float effort;  ///< 0: standing, 1: moving
        float way;     ///< distance covered so far
    };

protected:
    void Enabled() override;
    void Disabled() override;
    void Step(float seconds) override;

private:
    struct Movement {
        std::string_view name;
        Transform::AnimationOffset (*at)(const Moment& now, const Transform& part);
        bool isWalking = false;  ///< moves with the distance covered, not all the time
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
    bool isStill = false;  ///< the model stands still, so parts that move with the distance need no update
};
DESCRIBE(MovingParts, stride, puff)

}  // namespace engine
