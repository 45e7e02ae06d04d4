/*
 * Holds the fixed table of gallery pages and hands it out as a read-only span. A row gives a
 * title, the name of a picture, the name of the page's template and, where the template needs
 * code, the function from pages.h that adds it.
 */
#include "app/gallery/pages.h"

#include "app/gallery/gallery.h"

namespace app {

// The rows "Text" and "Styles" name no function, so whoever goes through the table must allow for
// that. "Shed", "Courtyard" and "Village" share the template "ScenePage" and differ in their
// function, which chooses the scene.
std::span<const GalleryPage> GalleryPages() {
    // The array must be static, because the returned span only points to it and would otherwise
    // dangle after the return.
    static constexpr GalleryPage pages[] = {
        {"Pictures", "icon-season", "PicturesPage", BeginPicturesPage},
        {"Text", "icon-language", "TextPage"},
        {"Widgets", "icon-settings", "WidgetsPage", BeginWidgetsPage},
        {"Badges", "icon-gift", "BadgesPage", BeginBadgesPage},
        {"Layouts", "icon-tasks", "LayoutsPage", BeginLayoutsPage},
        {"Scrolling", "icon-shelf", "ScrollPage", BeginScrollPage},
        {"Lists", "icon-jar", "ListsPage", BeginListsPage},
        {"Grid", "icon-flower", "GridPage", BeginGridPage},
        {"Activities", "icon-calendar", "ActivitiesPage", BeginActivitiesPage},
        {"Motion", "icon-endless", "MotionPage", BeginMotionPage},
        {"Paths", "icon-flower", "PathsPage", BeginPathsPage},
        {"Particles", "icon-drops", "ParticlesPage", BeginParticlesPage},
        {"Sound", "icon-music", "SoundPage", BeginSoundPage},
        {"Pointer", "hand", "PointerPage", BeginPointerPage},
        {"Cameras", "icon-film", "CamerasPage", BeginCamerasPage},
        {"Colours", "icon-season", "ColorsPage", BeginColorsPage},
        {"Shed", "icon-shelf", "ScenePage", BeginShedPage},
        {"Courtyard", "icon-shelf", "ScenePage", BeginCourtyardPage},
        {"Village", "icon-shelf", "ScenePage", BeginVillagePage},
        {"Life", "icon-flower", "LivingModelsPage", BeginLivingModelsPage},
        {"Boxes", "hand", "BoxesPage", BeginBoxesPage},
        {"Styles", "icon-flower", "StylesPage"},
        {"Parts", "icon-skin", "PartsPage", BeginPartsPage},
        {"Figures", "icon-clock", "FiguresPage", BeginFiguresPage},
    };
    return pages;
}

}  // namespace app
