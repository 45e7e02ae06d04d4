#pragma once
#include "engine/scene/object.h"
#include "parking/player/village/village_config.h"

namespace parking {

/// Shows the 3D model of a house or decoration in an element of a screen, in place of the previous model.
void ShowModel(const Ref<Object>& place, const DecorateConfig& piece);

}  // namespace parking
