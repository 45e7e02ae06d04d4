#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/placing/closet_board.h"

#include <optional>

namespace sorting {

/// Turns touches into play: a tap opens the doors, chooses a basket or opens a compartment; a swipe over the open
/// compartment puts one thing after the other from the chosen basket where the finger passes, or takes them back; a
/// swipe along the bench moves the baskets.
class MoveControl : public ControlBase<MoveControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override;

    /// Builds the closet and its baskets.
    void Validate(const ClosetConfig& row, const ClosetBoard::Setting& setting);
    void DisValidate();
    /// None between two levels.
    ClosetBoard* Board() const { return board.get(); }

    /// Nobody may touch anything, while a level comes or goes.
    bool isBlocked = false;

    // ---- the doors

    bool isOpenFridge = false;
    void OpenDoors();

    // ---- what is chosen

    Ref<GridEntity> curGridEntity;  ///< the open compartment
    Ref<ItemGroupEntity> selectedBasket;
    void SetGridEntitySelect(GridEntity& grid);
    void SetGridEntityDeselect();
    /// The chosen one again: then none is.
    void SetGroupEntitySelect(ItemGroupEntity& basket);

    /// Swipes take things out.
    bool IsRecallState = false;
    void SetRecall(bool isOn);

    // ---- for those who take part. Lessons say what may be touched.

    std::function<bool(const GridEntity&)> allowsGrid;
    std::function<bool(const ItemGroupEntity&)> allowsBasket;
    Handlers<> onGridOpened, onGridClosed, onBasketChosen, onRecallSwitched;
    Handlers<> onPut, onTakenBack;
    Handlers<> onWrongBasket;  ///< the chosen one doesn't suit the open compartment or is empty, or none is chosen
    Handlers<> onOtherGrid;    ///< a compartment is tapped while another one is still open
    Handlers<> onSwipeEnd;     ///< things have been put or taken
    Handlers<> onRowMoved;     ///< the baskets follow the finger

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

    /// One touch from its beginning to its end.
    struct Swipe {
        Vec2 start{0}, last{0};
        Ref<ItemGroupEntity> basket;  ///< that lay under its beginning
        Ref<GridEntity> grid;
        bool isRow = false;          ///< it began on the bench
        bool isTap = true;           ///< it hasn't gone far yet
        bool isSecondClick = false;  ///< of a double click that was for what has just opened, not for what is in it
        Cell anchor = Compartment::noSwipe;  ///< where the first thing was put
        int hovered = -1;                    ///< the thing that was last under the finger
        int changes = 0;
        bool asksForPlace = false;  ///< in the open compartment, for what could lie there
        bool isRefused = false;
    };
    std::optional<Swipe> swipe;
    Vec2 lastStart{0};
    double opened = 0;  ///< the doors, or the last compartment; real time
    double chosen = 0;  ///< the basket, or none, or the same by a further click; real time
    Ref<ItemGroupEntity> basketBeforeRecall;
    std::unique_ptr<ClosetBoard> board;
    int putNotes = 0, rowNotes = 0;
};

inline MoveControl& Moves() { return MoveControl::Instance(); }

}  // namespace sorting
