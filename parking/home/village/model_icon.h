#pragma once
#include "engine/scene/object.h"
#include "parking/player/village/village_config.h"

namespace parking {

/// The piece as a live picture in that place of a screen, in place of the one before.
void ShowModel(const Ref<Object>& place, const DecorateConfig& piece);

}  // namespace parking
