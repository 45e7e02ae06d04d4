#pragma once
#include "engine/scene/object.h"

namespace app {

/// The shared lists, sliders and layouts, to be tried by hand.
void BeginListsPage(engine::Object& page);

}  // namespace app
