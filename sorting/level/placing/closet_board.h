#pragma once
#include "engine/core/handlers.h"
#include "sorting/level/baskets/basket_row.h"
#include "sorting/level/cupboard/closet.h"
#include "sorting/player/progress/level_score.h"

#include <memory>

namespace sorting {

/// The closet of the current level: its compartments and baskets with all their things, and the moves that the player
/// can make. Each change updates the saved places of the things.
class ClosetBoard : public Tracked {
public:
    struct Setting {
        int level = 1;
        std::string dress;
        bool isReward = false;
        bool isLesson = false;  ///< some things of the baskets already stand in the closet
    };
    ClosetBoard(const ClosetConfig& config, const Setting& setting);

    int Level() const { return setting.level; }
    Closet closet;
    BasketRow row;
    LevelScore score;

    // ---- moves

    enum class Answer { Done, NoRoom, WrongKind };
    /// Puts the topmost thing of a basket onto a column. `aim.y` is the layer that the finger points at.
    Answer Put(GridEntity& grid, ItemGroupEntity& basket, Cell aim, Cell swipeStart);
    /// Puts a thing, or the topmost one of its pile, back into its basket. Returns nullptr if it can't be taken.
    ItemEntity* TakeBack(GridEntity& grid, int thing);
    void Tidy(GridEntity& grid);
    bool CanTidy(const GridEntity& grid) const;
    GridEntity* AddStorage();
    /// Whether the next thing of the basket fits somewhere in the compartment.
    bool HasRoomFor(const GridEntity& grid, const ItemGroupEntity& basket) const;

    /// Gives all things of one kind another look.
    void Dress(int kind, const std::string& look);

    /// Deletes the saved places, so that all things are in their baskets when the level restarts.
    void ClearSavedPlaces() const;

    Ref<ItemEntity> lastPut;
    Handlers<> onChange;  ///< a thing has been moved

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
    void SavePlaces() const;
    void Count();

    Setting setting;
    int nextId = 0;
};

}  // namespace sorting
