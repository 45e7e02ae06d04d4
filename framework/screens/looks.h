#pragma once
#include "engine/ui/control.h"
#include "framework/framework.h"

namespace framework {

// Another look for the pictures in an object. One at a time: the last one counts, and switching any of them off brings
// the common one back. What can't be used is greyed by itself, see Control.

/// Without colour, yet as bright as before; texts too.
void SetGrayByUIMark(Object& object, bool isGray);
/// Brighter, or darker below 1; whatever is lit has the brightness that was set last.
void SetLight(Object& object, bool isLit, float brightness = 1.5f);
/// A light runs across from time to time.
void SetFlash(Object& object, bool isFlashing);

}  // namespace framework
