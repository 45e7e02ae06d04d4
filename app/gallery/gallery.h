#pragma once
#include "engine/scene/object.h"

#include <span>
#include <string_view>

namespace app {

/// One feature of the engine, to be seen and tried alone.
struct GalleryPage {
    std::string_view title, icon;  ///< of its row in the list
    std::string_view content;      ///< its template in content/watersort/ui/gallery/
    /// What the template alone cannot do.
    void (*begin)(engine::Object& page) = nullptr;
};

/// In the order of the list. A new page is a template, a file here if it needs code, and a line there.
std::span<const GalleryPage> GalleryPages();

/// The list of all pages. Escape or the arrow leads back to it.
void OpenGallery();

}  // namespace app
