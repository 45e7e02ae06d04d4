#pragma once
#include "engine/core/handlers.h"
#include "engine/core/ref.h"
#include "parking/level/courtyard/courtyard.h"

namespace parking {

class GameManager;

/// Handles touches in the yard: a swipe along a car sends it off.
class CarTouch : public Tracked {
public:
    explicit CarTouch(GameManager& yard) : yard(yard) {}

    void Listen(Courtyard& seen);
    /// Forgets earlier touches, so that onFirst is called again. Called when a level begins.
    void Forget();

    /// Called when the player touches a car for the first time in a level.
    Handlers<> onFirst;

private:
    void OnBegin(float x, float y);
    void OnMove(float x, float y);
    void OnEnd(float x, float y);
    int CarAt(Vec2 screen) const;
    Vec2 GroundAt(Vec2 screen, float height) const;

    GameManager& yard;
    Ref<Courtyard> courtyard;
    int selected = -1;
    Vec2 start{0};
    bool isArmed = false;  ///< true until the finger moves, since only the first movement counts
    bool isTouched = false;
};

}  // namespace parking
