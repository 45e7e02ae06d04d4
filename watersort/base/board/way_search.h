#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "watersort/base/board/solver.h"

namespace watersort {

/// Runs the solver while the game continues, a small part in each frame. For an easy board, Ask() calls the callback
/// before it returns. A new search cancels the previous one.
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
