#pragma once
#include "engine/scene/object.h"

#include <span>
#include <string_view>

namespace app {

/// One feature of the engine, to be seen and tried alone.
struct GalleryPage {
    std::string_view title, icon;  ///< of its row in the list
    std::string_view content;      ///< its template in content/watersort/ui/gallery/
    /// Adds what the template alone cannot do.
    void (*begin)(engine::Object& page) = nullptr;
};

/// All pages in the order of the list. A new page needs a template, a line here, and a file if it has code.
std::span<const GalleryPage> GalleryPages();

/// Opens the list of all pages. Escape or the arrow leads back to it.
void OpenGallery();

}  // namespace app
