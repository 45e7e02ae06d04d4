#include "app/gallery/pages.h"

#include "app/gallery/gallery.h"

namespace app {

std::span<const GalleryPage> GalleryPages() {
    static constexpr GalleryPage pages[] = {
        {"Text", "icon-language", "TextPage"},
        {"Figures", "icon-clock", "FiguresPage", BeginFiguresPage},
    };
    return pages;
}

}  // namespace app
