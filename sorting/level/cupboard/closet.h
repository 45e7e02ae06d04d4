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
    /// `level` becomes part of the compartments' uids. `dress` is the palette of the whole closet.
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

    /// Returns the video button that opens the drawer, or nullptr if nothing is locked.
    ModelVideoBtn* Lock() const { return lock ? lock->Get<ModelVideoBtn>() : nullptr; }
    void ShowLock() const;
    void Unlock();

    // ---- storage boxes on top

    static constexpr int mostStorages = 2;
    /// Adds a storage box; a new one drops into place. Returns nullptr if the tables don't describe it.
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
    Ref<Object> moulding;  ///< along the upper edge; missing in a damaged model
    Ref<Object> lock;
};

}  // namespace sorting
