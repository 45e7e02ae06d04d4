#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "watersort/base/board/solver.h"

namespace watersort {

/// Asks the solver beside the running game, a small piece of work in each frame. An easy board is answered within the
/// call. A new question silences the one before.
class WaySearch {
public:
    void Ask(const std::vector<Tube>& tubes, bool isTapReady, Delegate<void(const Way&)> answer);
    void Cancel() { search.Cancel(); }

private:
    Task<> Search(Delegate<void(const Way&)> answer);

    Solver solver;
    TaskScope search;
};

}  // namespace watersort
