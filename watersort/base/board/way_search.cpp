#include "watersort/base/board/way_search.h"

namespace watersort {

namespace {
constexpr int testsPerFrame = 1000;
}

void WaySearch::Ask(const std::vector<Tube>& tubes, bool isTapReady, Delegate<void(const Way&)> answer) {
    search.Cancel();
    solver.Start(tubes, isTapReady);
    search.Run(&WaySearch::Search, this, std::move(answer));
}

Task<> WaySearch::Search(Delegate<void(const Way&)> answer) {
    while (!solver.Continue(testsPerFrame)) co_await EndOfFrame();
    const Way way = solver.Answer();  // copied, because the callback may start a new search
    answer(way);
}

}  // namespace watersort
