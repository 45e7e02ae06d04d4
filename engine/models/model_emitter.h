#pragma once
#include "engine/scene/object.h"

#include <vector>

namespace engine {

/// How a thrown piece moves, in the units of the object that throws it.
struct Flight {
    Vec3 speed{0};                           ///< units a second
    Vec3 spin{0};                            ///< degrees a second
    float life = .6f;                        ///< seconds until the piece vanishes
    float growing = .08f, shrinking = .15f;  ///< seconds in which it grows at first and shrinks at the end
    Vec2 size{1};                            ///< scale at the beginning and at the end
    float swing = 0;                         ///< degrees by which it swings to each side, once a second
    float flutter = 0;                       ///< how many times a second it flaps like a wing
};

/// Throws small models that vanish after a moment: dust behind a car, petals, puffs of steam. Vanished ones are reused.
class ModelEmitter : public Component {
public:
    /// Throws a copy of the model as a child of this object, on the model's own layer. The model's place is ignored.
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
