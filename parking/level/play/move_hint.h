#pragma once
#include "engine/core/ref.h"
#include "engine/core/task.h"
#include "parking/parking.h"

namespace parking {

class GameManager;

/// Shows a hand that demonstrates a possible move, again and again.
class MoveHint : public Tracked {
public:
    explicit MoveHint(const GameManager& yard) : yard(yard) {}

    void Start();
    void Stop();
    /// Looks for another move. Call it when a car was sent off.
    void Refresh();

private:
    void Show();

    const GameManager& yard;
    bool isOn = false;
    TaskScope waiting;
};

}  // namespace parking
