#pragma once
#include "engine/ui/control.h"
#include "framework/framework.h"

namespace framework {

// These functions change the look of the images in an object. Only the last one applies, and switching off any of them
// restores the normal look. Disabled controls become grey by themselves, see Control.

/// Removes the colour but keeps the brightness. Also applies to texts.
void SetGrayByUIMark(Object& object, bool isGray);
/// Makes images brighter, or darker below 1. All lit images share the brightness that was set last.
void SetLight(Object& object, bool isLit, float brightness = 1.5f);
/// Lets a light run across the images from time to time.
void SetFlash(Object& object, bool isFlashing);

}  // namespace framework
