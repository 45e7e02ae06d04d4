/*
 * Deletes singletons one by one, taking each out of the list before its destructor runs, so that
 * the destructor finds a consistent list.
 */
#include "common/base/single_class.h"

#include "framework/modules/game_frame_entry.h"

#include <algorithm>

namespace common {

GameSingles::GameSingles() { GameFrameEntry::Instance().disposableActions.Add(Bind<&GameSingles::DropAll>(this)); }

void GameSingles::Drop(const Tracked& single) {
    const auto found = std::ranges::find(singles, &single, &Owned<Tracked>::get);
    const Owned<Tracked> last = std::move(*found);
    singles.erase(found);
}

void GameSingles::DropAll() {
    // Checks the list anew each time, so singletons added during a deletion go too.
    while (!singles.empty()) {
        const Owned<Tracked> last = std::move(singles.back());
        singles.pop_back();
    }
}

}  // namespace common
