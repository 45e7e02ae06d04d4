#include "app/gallery/pages.h"

#include "app/gallery/gallery.h"
#include "app/gallery/lists_page.h"

namespace app {

std::span<const GalleryPage> GalleryPages() {
    static constexpr GalleryPage pages[] = {
        {"Text", "icon-language", "TextPage"},
        {"Figures", "icon-clock", "FiguresPage", BeginFiguresPage},
        {"Lists", "icon-tasks", "ListsPage", BeginListsPage},
    };
    return pages;
}

}  // namespace app
