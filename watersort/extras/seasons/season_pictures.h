#pragma once
#include "engine/ui/image.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

// The pictures of seasons lie in the content; those that operators have added since are fetched.

/// By its number in the table of chapters.
void ShowChapterPicture(const Ref<RawImage>& image, int number);
void ShowSeasonIcon(const Ref<RawImage>& image, int number);

}  // namespace watersort
