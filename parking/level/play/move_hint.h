#pragma once
#include "engine/core/ref.h"
#include "engine/core/task.h"
#include "parking/parking.h"

namespace parking {

class GameManager;

/// The hand that shows a move of a yard, again and again.
class MoveHint : public Tracked {
public:
    explicit MoveHint(const GameManager& yard) : yard(yard) {}

    void Start();
    void Stop();
    /// Something has moved, so that another move may be the next one.
    void Refresh();

private:
    void Show();

    const GameManager& yard;
    bool isOn = false;
    TaskScope waiting;
};

}  // namespace parking
