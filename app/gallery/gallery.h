#pragma once
#include "engine/scene/object.h"

#include <span>
#include <string_view>

namespace app {

/// A page of the gallery, which shows a single feature of the engine.
struct GalleryPage {
    std::string_view title, icon;  ///< text and icon of the page's row in the list
    std::string_view content;      ///< name of the page's template in content/watersort/ui/gallery/
    /// Called when the page has been opened, to add what its template can't describe; may be nullptr.
    void (*begin)(engine::Object& page) = nullptr;
};

/// Returns all pages in the order of the list. A new page needs a template, a line in pages.cpp, and a file if it has
/// code.
std::span<const GalleryPage> GalleryPages();

/// Opens the list of all pages. Escape or the arrow leads back to it.
void OpenGallery();

}  // namespace app
