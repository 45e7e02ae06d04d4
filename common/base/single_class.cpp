#include "common/base/single_class.h"

#include "framework/modules/game_frame_entry.h"

namespace common {

GameSingles::GameSingles() { GameFrameEntry::Instance().disposableActions.Add(Bind<&GameSingles::DropAll>(this)); }

void GameSingles::DropAll() {
    while (!singles.empty()) {
        const Owned<Tracked> last = std::move(singles.back());
        singles.pop_back();
    }
}

}  // namespace common
