#pragma once
#include "engine/scene/object.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// A model as a live picture in that place of a screen, in place of the one before.
void ShowModel(const Ref<Object>& place, const std::string& model);

}  // namespace parking
