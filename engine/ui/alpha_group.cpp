/*
 * Counts every switch on or off as a change of order.
 */
#include "engine/ui/alpha_group.h"

#include "engine/scene/object.h"

namespace engine {

void AlphaGroup::Enabled() { ++Object::orderChanges; }
void AlphaGroup::Disabled() { ++Object::orderChanges; }

}  // namespace engine
