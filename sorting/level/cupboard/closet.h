#pragma once
#include "common/widgets/ui_video_btn.h"
#include "sorting/base/tables/closet_plan.h"
#include "sorting/level/cupboard/door_ani.h"
#include "sorting/level/cupboard/grid_entity.h"

#include <string>
#include <vector>

namespace sorting {

/// The closet of a level with its doors, boards and compartments.
class Closet : public Tracked {
public:
    /// Builds the closet. `level` becomes part of its compartments' ids in saves. `dress` is the palette of the
    /// closet's skin.
    Closet(const ClosetPlan& plan, int level, const std::string& dress);
    ~Closet() override;

    DoorAni& Doors() const { return *doors.Get(); }
    const std::vector<Ref<GridEntity>>& Grids() const { return grids; }
    GridEntity* Find(std::string_view uid) const;
    float Width() const { return width; }
    void SetDress(const std::string& dress) const;

    /// Hides everything above an open shelf, which would block the view into it.
    void HideAbove(const GridEntity& shelf);
    void ShowAll();

    // ---- the spare drawer

    /// Returns the button that unlocks the spare drawer for a video, or nullptr if no drawer is locked.
    ModelVideoBtn* Lock() const { return lock ? lock->Get<ModelVideoBtn>() : nullptr; }
    void ShowLock() const;
    void Unlock();

    // ---- storage boxes on top

    static constexpr int mostStorages = 2;
    /// Adds a storage box on top of the closet. A new one drops into place. `index` counts from 0. Returns nullptr if
    /// the tables don't describe the box.
    GridEntity* AddStorage(int index, bool isNew);

private:
    void CoverWithBox(const ClosetPlan& plan);
    void AddBoard(const ClosetPlan::Board& board, const std::string& model);
    GridEntity* AddGrid(int kind, int number, Vec3 place);
    void AddLock(const ClosetPlan& plan);

    int level;
    int fridge;
    Ref<Object> object;
    float width = 0;
    Ref<DoorAni> doors;
    std::vector<Ref<GridEntity>> grids;
    std::vector<Ref<Object>> boards;
    Ref<Object> moulding;  ///< strip along the closet's upper edge; nullptr if the model is damaged
    Ref<Object> lock;
};

}  // namespace sorting
