/*
 * Builds rooms on demand, keeps them by id, and switches between them by hiding the old one and
 * showing the new one. The closet's size is stored apart from the rooms, so size and room can be
 * set in either order: both ways end in PlaceOrnaments, which does nothing until a room exists.
 */
#include "sorting/level/cupboard/scene_skin_pool.h"

#include "common/tables/table.h"
#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "framework/log/c_log.h"
#include "sorting/base/tables/model_name.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/level/cupboard/scene_obj_finder.h"

namespace sorting {

void SceneSkinPool::SetSceneSkin(int id) {
    const SceneSkinConfig* row = TableOf<SceneSkinConfig>().Find(id);
    if (!row) return CLog::Error("场景加载错误");
    // Adds an empty entry for a new id. The reference stays valid when rooms[curSceneId] below
    // inserts another, as std::map doesn't move its elements.
    Ref<Object>& room = rooms[id];
    if (!room) {
        room = &Models::Instance().Build(ModelName(row->ResPath), SceneObjFinder::Instance().fridgeGo.Get());
        room->SetLayerBelow(SceneObjFinder::closetLayer);
        // The floor reaches far beyond the closet. The shadow map would have to cover it all, and lose detail.
        for (Solid* solid : room->GetAll<Solid>()) solid->throwsShadow = false;
    }
    if (Object* old = id != curSceneId ? rooms[curSceneId].Get() : nullptr) old->SetActive(false);
    curSceneId = id;
    room->SetActive(true);
    PlaceOrnaments();
    onChanged();
}

void SceneSkinPool::SetOrnamentsInfo(float closetWidth, float closetHeight) {
    width = closetWidth;
    height = closetHeight;
    PlaceOrnaments();
}

void SceneSkinPool::PlaceOrnaments() const {
    constexpr float gap = 1.5f;
    const auto room = rooms.find(curSceneId);
    if (room == rooms.end() || !room->second) return;
    // Changes one coordinate and keeps the others as the model has them. Rooms without this
    // ornament are skipped.
    const auto place = [&](std::string_view name, float Vec3::* way, float to) {
        Object* ornament = room->second->FindBelow(name);
        if (!ornament) return;
        Vec3 position = ornament->transform.Position();
        position.*way = to;
        ornament->transform.SetPosition(position);
    };
    // For a closet 10 wide, the side ornaments stand at -6.5 and 6.5.
    place("leftObj", &Vec3::x, -width / 2 - gap);
    place("rightObj", &Vec3::x, width / 2 + gap);
    const bool isTall = height >= 15;  // a tall closet hides half of the ornament, and the level's name is next to it
    place("highObj", &Vec3::x, isTall ? 7 : 5.6f);
    place("highObj", &Vec3::y, height + (isTall ? 1.4f : 3.4f));
}

}  // namespace sorting
