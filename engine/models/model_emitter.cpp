/*
 * Throws copies of models and poses them by age alone, so position and scale are computed afresh
 * in each step and not accumulated. Throw gets a copy from Take and appends it to `flying`; Step
 * ages it and calls Show until its life is over. Then it waits in `resting`, switched off, until
 * Take hands it out again for the same model.
 */
#include "engine/models/model_emitter.h"

#include "engine/models/solid.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

namespace {
constexpr float circle = 2 * std::numbers::pi_v<float>;
}

void ModelEmitter::Throw(Object& model, Vec3 place, const Flight& flight, float angle) {
    flying.push_back({&Take(model), &model, flight, place, angle, 0});
    flying.back().Show();
}

Object& ModelEmitter::Take(Object& model) {
    const auto found =
        std::ranges::find_if(resting, [&](const Piece& piece) { return piece.model == Ref<Object>(&model); });
    Ref<Object> rested;
    if (found != resting.end()) {
        rested = found->object;
        resting.erase(found);
    }
    if (!rested) {
        rested = &model.Copy(&object, false);
        SetThrowsShadow(*rested.Get(), false);
    }
    rested->SetActive(true);
    return *rested.Get();
}

void ModelEmitter::Piece::Show() const {
    const float left = flight.life - age, share = age / flight.life;
    // With the default flight, a piece has half its size at .04 s (.04 / .08) and again at .525 s
    // (.075 / .15). The lower limit keeps the scale above zero at age 0.
    const float shown = std::clamp(std::min(age / flight.growing, left / flight.shrinking), .01f, 1.f);
    const float size = shown * std::lerp(flight.size.x, flight.size.y, share);
    const float wing = flight.flutter > 0 ? .65f + .35f * std::cos(age * flight.flutter * circle) : 1;
    Transform& transform = object->transform;
    transform.SetPosition(place + flight.speed * age);
    transform.SetScale({size * wing, size, size});
    transform.SetAngles(Vec3(0, angle, flight.swing * std::sin(age * circle)) + flight.spin * age);
}

void ModelEmitter::Step(float seconds) {
    for (size_t i = 0; i < flying.size();) {
        Piece& piece = flying[i];
        piece.age += seconds;
        if (piece.object && piece.age < piece.flight.life) {
            piece.Show();
            ++i;
            continue;
        }
        // Take looks up resting copies by their model, so a copy whose model is gone could not be
        // found again and is destroyed.
        if (piece.object && piece.model) {
            piece.object->SetActive(false);
            resting.push_back(piece);
        } else if (piece.object) {
            piece.object->Destroy();
        }
        // The last piece fills the gap and i stays, so that this piece is stepped too.
        piece = flying.back();
        flying.pop_back();
    }
}

void ModelEmitter::Disabled() {
    for (std::vector<Piece>* pieces : {&flying, &resting})
        for (Piece& piece : *pieces)
            if (piece.object) piece.object->Destroy();
    flying.clear();
    resting.clear();
}

}  // namespace engine
