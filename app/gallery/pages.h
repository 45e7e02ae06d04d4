#pragma once
#include "engine/scene/object.h"

namespace app {

/// Frame times, draw calls and memory, as they are now.
void BeginFiguresPage(engine::Object& page);

}  // namespace app
