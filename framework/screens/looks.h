#pragma once
#include "engine/ui/control.h"
#include "framework/framework.h"

namespace framework {

// These functions change the look of the images in an object. Only the last one applies, and switching off any of them
// restores the normal look. Disabled controls become grey by themselves, see Control.

/// Shows all images and texts in an object in shades of grey, or in colour again.
void SetGrayByUIMark(Object& object, bool isGray);
/// Makes the images in an object brighter, or darker if `brightness` is below 1. All lit images share the brightness
/// that was set last.
void SetLight(Object& object, bool isLit, float brightness = 1.5f);
/// Lets a light run across the images in an object from time to time, or stops it.
void SetFlash(Object& object, bool isFlashing);

}  // namespace framework
