#pragma once
#include "engine/scene/object.h"

namespace app {

// Each function adds to a page what its template alone cannot do.

void BeginPicturesPage(engine::Object& page);
void BeginWidgetsPage(engine::Object& page);
void BeginBadgesPage(engine::Object& page);
void BeginLayoutsPage(engine::Object& page);
void BeginScrollPage(engine::Object& page);
/// Adds the code of the page on which lists, sliders and layouts can be tried.
void BeginListsPage(engine::Object& page);
/// Adds the code of the page with a scrolling grid of 10,000 tiles, of which one can be selected.
void BeginGridPage(engine::Object& page);
/// Adds the code of the page with a limited-time activity, which is announced, begins and ends within a minute.
void BeginActivitiesPage(engine::Object& page);
void BeginMotionPage(engine::Object& page);
/// Adds the code of the page on which objects move along a closed path of lines and curves.
void BeginPathsPage(engine::Object& page);
void BeginParticlesPage(engine::Object& page);
void BeginSoundPage(engine::Object& page);
void BeginPointerPage(engine::Object& page);
void BeginCamerasPage(engine::Object& page);
void BeginColorsPage(engine::Object& page);
// Scenes in three dimensions.
void BeginShedPage(engine::Object& page);
void BeginCourtyardPage(engine::Object& page);
void BeginVillagePage(engine::Object& page);
/// Adds the code of the page with moving parts of models, walking figures, and a button that stands in the 3D scene.
void BeginLivingModelsPage(engine::Object& page);
/// Adds the code of the page with cars that can be dragged until they hit something, and a gate that counts them.
void BeginBoxesPage(engine::Object& page);
/// Adds the code of the page that shows every image of the content.
void BeginPartsPage(engine::Object& page);
/// Adds the code of the page with current frame times, draw calls and memory usage.
void BeginFiguresPage(engine::Object& page);

}  // namespace app
