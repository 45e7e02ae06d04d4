#pragma once
#include "engine/scene/object.h"
#include "parking/player/village/village_config.h"

namespace parking {

/// Shows a piece as a rendered model in an element of a screen, in place of the previous one.
void ShowModel(const Ref<Object>& place, const DecorateConfig& piece);

}  // namespace parking
