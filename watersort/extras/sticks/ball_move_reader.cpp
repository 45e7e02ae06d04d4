/*
 * Spends each step's distance on a queue of points, carrying what is left past each point reached.
 */
#include "watersort/extras/sticks/ball_move_reader.h"

namespace watersort {

void BallMoveReader::Step(float seconds) {
    float way = seconds * moveSpeed;
    while (IsMoving() && way > 0) {
        const Vec2 here = transform.AnchoredPosition(), left = targets.front() - here;
        const float distance = glm::length(left);
        // With 10 units to go and a point 4 away, 6 remain for the next.
        if (distance > way) return transform.SetAnchoredPosition(here + left * (way / distance));
        transform.SetAnchoredPosition(targets.front());
        targets.pop_front();
        way -= distance;
    }
}

}  // namespace watersort
