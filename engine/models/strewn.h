#pragma once
#include "engine/scene/object.h"

#include <vector>

namespace engine {

/// How a piece moves that was strewn, in the units of what it is strewn by.
struct Flight {
    Vec3 speed{0};                           ///< a second
    Vec3 spin{0};                            ///< degrees a second
    float life = .6f;                        ///< seconds
    float growing = .08f, shrinking = .15f;  ///< of these
    Vec2 size{1};                            ///< at first, and in the end
    float swing = 0;                         ///< degrees to both sides, once a second
    float flutter = 0;                       ///< how often a second its sides beat, as those of a wing
};

/// Throws small models for a moment: dust behind a car, petals, puffs of steam. What has vanished is used again.
class Strewn : public Component {
public:
    /// A copy of the model, whose own place doesn't count. It comes to lie in this object, on the layer of the model.
    void Throw(Object& model, Vec3 place, const Flight& flight, float angle = 0);
    bool IsOver() const { return flying.empty(); }

protected:
    void Step(float seconds) override;
    void Disabled() override;

private:
    struct Piece {
        Ref<Object> object, model;
        Flight flight;
        Vec3 place{0};
        float angle = 0, age = 0;

        void Show() const;
    };
    Object& Take(Object& model);

    std::vector<Piece> flying, resting;
};

}  // namespace engine
