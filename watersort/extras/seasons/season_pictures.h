#pragma once
#include "engine/ui/image.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

// The images of seasons are part of the content. Those that operators have added later are downloaded.

/// Shows the picture of a season's chapter. `number` is the chapter's showTexNameIndex.
void ShowChapterPicture(const Ref<RawImage>& image, int number);
void ShowSeasonIcon(const Ref<RawImage>& image, int number);

}  // namespace watersort
