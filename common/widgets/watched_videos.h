#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"

namespace common {

/// Tells the running game of each rewarded video that was watched to its end, whatever it was offered for.
struct WatchedVideos : SingleClass<WatchedVideos> {
    Handlers<> onWatched;
};

}  // namespace common
