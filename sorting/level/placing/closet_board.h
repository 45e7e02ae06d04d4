#pragma once
#include "engine/core/handlers.h"
#include "sorting/level/baskets/basket_row.h"
#include "sorting/level/cupboard/closet.h"
#include "sorting/player/progress/level_score.h"

#include <memory>

namespace sorting {

/// A closet that is being put away: its compartments, the baskets, every thing, and all that can be done with them.
/// Where things lie is remembered with each change.
class ClosetBoard : public Tracked {
public:
    struct Setting {
        int level = 1;
        std::string dress;
        bool isReward = false;
        bool isLesson = false;  ///< things that stand there from the start come out of the baskets
    };
    ClosetBoard(const ClosetConfig& config, const Setting& setting);

    int Level() const { return setting.level; }
    Closet closet;
    BasketRow row;
    LevelScore score;

    // ---- what can be done

    enum class Answer { Done, NoRoom, WrongKind };
    /// The uppermost thing of the basket, onto a column; `aim.y` is the layer that the finger points at.
    Answer Put(GridEntity& grid, ItemGroupEntity& basket, Cell aim, Cell swipeStart);
    /// Back into its basket; of a pile the uppermost one. None when it can't be reached.
    ItemEntity* TakeBack(GridEntity& grid, int thing);
    void Tidy(GridEntity& grid);
    bool CanTidy(const GridEntity& grid) const;
    GridEntity* AddStorage();
    /// Somewhere the next thing of the basket would find room.
    bool HasRoomFor(const GridEntity& grid, const ItemGroupEntity& basket) const;

    /// All things of one kind get another look.
    void Dress(int kind, const std::string& look);

    /// Everything is to lie in its basket when the level begins anew.
    void Forget() const;

    Ref<ItemEntity> lastPut;
    Handlers<> onChange;  ///< something lies elsewhere now

private:
    ClosetBoard(const ClosetConfig& config, const ClosetPlan& plan, const Setting& setting);
    ItemEntity& MakeThing(const ItemGroupEntity& basket);
    void FillBasket(ItemGroupEntity& basket, int count);
    void Restore(ItemGroupEntity& basket, std::vector<ItemEntity*>& things);
    void PlaceLesson() const;
    void PlaceSleepers();
    void OnUnlockVideoButton(bool isReady);
    void OnUnlockVideoPlayed(bool isWatched);
    void Changed();
    void Remember() const;
    void Count();

    Setting setting;
    int nextId = 0;
};

}  // namespace sorting
