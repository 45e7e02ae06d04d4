#pragma once
#include "engine/core/handlers.h"
#include "sorting/level/baskets/basket_row.h"
#include "sorting/level/cupboard/closet.h"
#include "sorting/player/progress/level_score.h"

#include <memory>

namespace sorting {

/// The state of the current level: its closet and baskets with all their things, and the moves that the player can
/// make. Each move updates the saved positions of the things.
class ClosetBoard : public Tracked {
public:
    struct Setting {
        int level = 1;
        std::string dress;
        bool isReward = false;
        bool isLesson = false;  ///< the level has a tutorial, for which some things may already stand in the closet
    };
    ClosetBoard(const ClosetConfig& config, const Setting& setting);

    int Level() const { return setting.level; }
    Closet closet;
    BasketRow row;
    LevelScore score;

    // ---- moves

    enum class Answer { Done, NoRoom, WrongKind };
    /// Moves the topmost thing of a basket into a compartment. `aim` is the cell that the player points at,
    /// `swipeStart` the one where the swipe has put its first thing.
    Answer Put(GridEntity& grid, ItemGroupEntity& basket, Cell aim, Cell swipeStart);
    /// Moves a thing, or the topmost one on its pile, back to its basket and returns it. Returns nullptr if it can't be
    /// taken out.
    ItemEntity* TakeBack(GridEntity& grid, int thing);
    void Tidy(GridEntity& grid);
    bool CanTidy(const GridEntity& grid) const;
    GridEntity* AddStorage();
    /// Whether the next thing of the basket fits somewhere in the compartment.
    bool HasRoomFor(const GridEntity& grid, const ItemGroupEntity& basket) const;

    /// Changes the skin of all things of one kind. `look` is the path of their new model.
    void Dress(int kind, const std::string& look);

    /// Deletes the saved positions of the things, so that all are in their baskets when the level restarts.
    void ClearSavedPlaces() const;

    Ref<ItemEntity> lastPut;
    Handlers<> onChange;  ///< called after each move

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
