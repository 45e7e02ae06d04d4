#pragma once
#include "engine/scene/object.h"

namespace app {

// Each function adds to a page what its template alone cannot do.

void BeginPicturesPage(engine::Object& page);
void BeginWidgetsPage(engine::Object& page);
void BeginBadgesPage(engine::Object& page);
void BeginLayoutsPage(engine::Object& page);
void BeginScrollPage(engine::Object& page);
/// The shared lists, sliders and layouts, to be tried by hand.
void BeginListsPage(engine::Object& page);
/// Thousands of tiles in a scroll area, to choose one from.
void BeginGridPage(engine::Object& page);
/// An activity that is announced, begins and ends within a minute.
void BeginActivitiesPage(engine::Object& page);
void BeginMotionPage(engine::Object& page);
/// Objects that go round on a path of lines and curves.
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
/// Models with moving parts, walking figures, and a panel that stands in the scene.
void BeginLivingModelsPage(engine::Object& page);
/// Boxes in a scene that the pointer and rays hit, and a gate that counts them.
void BeginBoxesPage(engine::Object& page);
/// Every picture of the content.
void BeginPartsPage(engine::Object& page);
/// Current frame times, draw calls and memory.
void BeginFiguresPage(engine::Object& page);

}  // namespace app
