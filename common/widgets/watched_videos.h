#pragma once
#include "common/common.h"
#include "engine/core/handlers.h"
#include "engine/core/session.h"

namespace common {

/// Tells of each rewarded video that was watched to its end, whatever it was offered for.
struct WatchedVideos : Single<WatchedVideos> {
    Handlers<> onWatched;
};

}  // namespace common
