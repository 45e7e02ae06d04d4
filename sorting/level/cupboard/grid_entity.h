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

/// A compartment of the closet, or a storage box on top of it: what lies there, and how it opens.
class GridEntity : public Component {
public:
    void Init(const ClosetGridConfig& kind, std::string newUid, Vec3 newPlace);

    std::string uid;  ///< "level_kind_number", as saves name it
    Vec3 place{0};    ///< in the closet, while it is closed
    bool isStorage = false;
    bool isLocked = false;
    Compartment content;

    // ---- things

    void Put(ItemEntity& thing, Cell at);
    /// Takes a thing out of the compartment. The caller has to put it somewhere else.
    ItemEntity* Take(int id);
    ItemEntity* Find(int id) const;
    const std::vector<Ref<ItemEntity>>& Things() const { return things; }
    /// Whether the compartment contains a thing that can be taken out. A sleeping cat can't: it belongs to no basket.
    bool HasSomethingToTake() const;
    /// Repacks the things. Takes out and returns those that no longer fit.
    std::vector<ItemEntity*> TidyItems();
    /// Shows a red copy of the thing for a moment, because it doesn't fit there.
    void ShowWarning(Cell at, const ItemEntity& thing, const std::string& look);

    // ---- open and closed

    void OnSelect();
    void OnDeselect();
    SceneObjFinder::View View() const;
    /// Returns what a finger touches in the compartment. The ray is in world coordinates.
    std::optional<Touched> TouchedBy(const Ray& ray) const;
    /// Returns the screen position of a point in the compartment, given as shares of its width, height and depth.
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
