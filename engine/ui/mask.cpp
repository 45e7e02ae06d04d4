/*
 * Counts a change of the order whenever a mask is switched on or off.
 */
#include "engine/ui/mask.h"

#include "engine/scene/object.h"

namespace engine {

void Mask::Enabled() { ++Object::orderChanges; }
void Mask::Disabled() { ++Object::orderChanges; }

}  // namespace engine
