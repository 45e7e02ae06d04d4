#pragma once
#include "engine/scene/camera.h"
#include "engine/scene/component.h"
#include "sorting/base/placing/compartment.h"
#include "sorting/base/placing/finger.h"
#include "sorting/base/tables/closet_config.h"
#include "sorting/level/cupboard/item_entity.h"
#include "sorting/level/cupboard/scene_obj_finder.h"

#include <string>
#include <vector>

namespace sorting {

/// A compartment of the closet, or a storage box on top of it. Holds its things, and opens and closes.
class GridEntity : public Component {
public:
    void Init(const ClosetGridConfig& kind, std::string newUid, Vec3 newPlace);

    std::string uid;  ///< id in saves: "level_kind_number"
    Vec3 place{0};    ///< position in the closet while the compartment is closed
    bool isStorage = false;
    bool isLocked = false;
    Compartment content;

    // ---- things

    void Put(ItemEntity& thing, Cell at);
    /// Removes a thing from the compartment and returns it, so that the caller can put it elsewhere. Returns nullptr if
    /// the compartment doesn't contain it.
    ItemEntity* Take(int id);
    ItemEntity* Find(int id) const;
    const std::vector<Ref<ItemEntity>>& Things() const { return things; }
    /// Whether the compartment contains a thing that the player can take out. The cat that sleeps in some closets
    /// doesn't count.
    bool HasSomethingToTake() const;
    /// Repacks the things to save space. Removes and returns those that no longer fit, so that the caller can put them
    /// elsewhere.
    std::vector<ItemEntity*> TidyItems();
    /// Shows a red copy of a thing for a moment, to tell the player that the thing doesn't fit there.
    void ShowWarning(Cell at, const ItemEntity& thing, const std::string& look);

    // ---- open and closed

    void OnSelect();
    void OnDeselect();
    SceneObjFinder::View View() const;
    /// Returns what the player touches in the compartment, or nullopt if the ray misses it. The ray is in world
    /// coordinates.
    std::optional<Touched> TouchedBy(const Ray& ray) const;
    /// Returns the screen position, in pixels, of a point in the compartment. `shares` are from 0 to 1, along its
    /// width, height and depth.
    Vec2 OnScreen(Vec3 shares) const;

private:
    Vec3 Size() const;
    Vec3 PlaceOf(const Stored& thing) const;
    void ShowFull() const;

    std::vector<Ref<ItemEntity>> things;
    std::vector<Cell> warnings;
    Vec3 cameraOffset{0}, cameraRotation{0};
};

}  // namespace sorting
