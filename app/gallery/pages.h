#pragma once
#include "engine/scene/object.h"

namespace app {

// Each gives a page what its template alone cannot do.

void BeginPicturesPage(engine::Object& page);
void BeginWidgetsPage(engine::Object& page);
void BeginBadgesPage(engine::Object& page);
void BeginLayoutsPage(engine::Object& page);
void BeginScrollPage(engine::Object& page);
/// The shared lists, sliders and layouts, to be tried by hand.
void BeginListsPage(engine::Object& page);
/// Thousands of tiles in a scroll area, to choose one from.
void BeginGridPage(engine::Object& page);
/// Something that is announced, begins and ends within half a minute.
void BeginActivitiesPage(engine::Object& page);
void BeginMotionPage(engine::Object& page);
/// Things that go round on a path of lines and bows.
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
/// What moves in a scene by itself, and what stands in it.
void BeginLivingModelsPage(engine::Object& page);
/// What the pointer, rays and a gate meet in a scene.
void BeginBoxesPage(engine::Object& page);
/// Every picture of the content.
void BeginPartsPage(engine::Object& page);
/// Frame times, draw calls and memory, as they are now.
void BeginFiguresPage(engine::Object& page);

}  // namespace app
