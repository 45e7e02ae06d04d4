/*
 * Calls Ready straight from Init, with no work before it.
 */
#include "framework/versions/version_mondule.h"

namespace framework {

void VersionMondule::Init() { Ready(); }

}  // namespace framework
