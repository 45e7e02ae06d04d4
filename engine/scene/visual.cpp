/*
 * Counts every switch of a visual on or off in Object::orderChanges.
 */
#include "engine/scene/visual.h"

#include "engine/scene/object.h"

namespace engine {

void Visual::Enabled() { ++Object::orderChanges; }
void Visual::Disabled() { ++Object::orderChanges; }

}  // namespace engine
