#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/placing/closet_board.h"

#include <optional>

namespace sorting {

/// Turns touches into moves. A tap opens the doors, selects a basket or opens a compartment. A swipe over the open
/// compartment puts things from the selected basket wherever the finger passes, or takes things out. A swipe along the
/// bench scrolls the baskets.
class MoveControl : public ControlBase<MoveControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override;

    /// Builds the closet and the baskets of a level, in place of those of the last one.
    void Validate(const ClosetConfig& row, const ClosetBoard::Setting& setting);
    void DisValidate();
    /// Returns the closet and baskets of the current level, or nullptr if there is no level.
    ClosetBoard* Board() const { return board.get(); }

    /// If true, touches on the closet and the baskets are ignored, as at the end of a level.
    bool isBlocked = false;

    // ---- the doors

    bool isOpenFridge = false;
    void OpenDoors();

    // ---- selection

    Ref<GridEntity> curGridEntity;  ///< the open compartment, or nullptr
    Ref<ItemGroupEntity> selectedBasket;
    void SetGridEntitySelect(GridEntity& grid);
    void SetGridEntityDeselect();
    /// Selects a basket, or deselects it if it is selected already.
    void SetGroupEntitySelect(ItemGroupEntity& basket);

    /// Whether swipes take things out of the open compartment instead of putting them in.
    bool IsRecallState = false;
    void SetRecall(bool isOn);

    // ---- for lessons and screens. Lessons limit what can be touched.

    std::function<bool(const GridEntity&)> allowsGrid;
    std::function<bool(const ItemGroupEntity&)> allowsBasket;
    Handlers<> onGridOpened, onGridClosed, onBasketChosen, onRecallSwitched;
    Handlers<> onPut, onTakenBack;
    Handlers<> onWrongBasket;  ///< called if the selected basket is empty, missing or doesn't suit the open compartment
    Handlers<> onOtherGridTapped;  ///< called when the player taps a compartment while another one is open
    Handlers<> onSwipeEnd;         ///< called after a swipe that has put in or taken out things
    Handlers<> onRowMoved;         ///< called each time a swipe has scrolled the baskets

private:
    void OnTouchBegin(float x, float y);
    void OnTouchMove(float x, float y);
    void OnTouchEnd(float x, float y);

    void Choose(Ref<ItemGroupEntity> basket);
    void UseFinger(Vec2 point);
    void PutUnderFinger(const Touched& touched);
    void TakeUnderFinger(const Touched& touched);
    bool PutOnColumn(Cell aim);
    void Warn(Cell column);
    void Refuse();
    void SayNo();

    bool IsOnBench(Vec2 point) const;
    ItemGroupEntity* BasketAt(Vec2 point) const;
    GridEntity* GridAt(Vec2 point) const;

    /// The state of a touch, from its beginning to its end.
    struct Swipe {
        Vec2 start{0}, last{0};
        Ref<ItemGroupEntity> basket;  ///< basket at the start of the touch, or nullptr
        Ref<GridEntity> grid;
        bool isRow = false;          ///< the touch started on the bench with the baskets
        bool isTap = true;           ///< the finger has hardly moved yet
        bool isSecondClick = false;  ///< second click of a double click that has just opened something; puts nothing in
        Cell anchor = Compartment::noSwipe;  ///< cell where the swipe has put its first thing
        int hovered = -1;                    ///< id of the thing that was last under the finger; -1: none
        int changes = 0;
        bool triesToPut = false;  ///< has been over the open compartment, with a suitable basket selected
        bool isRefused = false;
    };
    std::optional<Swipe> swipe;
    Vec2 lastStart{0};
    double opened = 0;  ///< when the doors or a compartment last opened, in seconds of real time
    double chosen = 0;  ///< when a basket was last tapped or the selection changed, in seconds of real time
    Ref<ItemGroupEntity> basketBeforeRecall;
    std::unique_ptr<ClosetBoard> board;
    int putNotes = 0, rowNotes = 0;
};

inline MoveControl& Moves() { return MoveControl::Instance(); }

}  // namespace sorting
