#pragma once
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/player/events/activity_level_ctrl.h"

#include <string_view>

namespace watersort {

/// Message: the time left in the hunt has changed.
constexpr std::string_view RefreshBoxTimeShow = "RefreshBoxTimeShow";

/// Base class of treasure hunts, which have a time limit. The player looks for the key of one box, or for the keys of
/// three.
class Hunt : public ActivityLevelCtrl {
public:
    using ActivityLevelCtrl::ActivityLevelCtrl;
    /// Returns the one of the two hunts that this build has.
    static Hunt* Current();

    /// Returns the seconds left.
    int CurTimeCount() const { return IsOpen() ? Record()->curTimeCount : 0; }
    /// Shows the goal of the hunt. Called when the player presses the button at home.
    virtual void ShowGoal() = 0;
    /// Number of keys that the player can use at home, and whether they are enough for a box.
    virtual int HaveKeyNum() const { return 0; }
    virtual bool IsCanOpenBox() const { return false; }

    struct Loss {
        std::string_view picture, words;
    };
    /// The message when the time is up, and what happens after the player has read it.
    virtual Loss LossTip() const = 0;
    virtual void OnLossSeen() = 0;

    void OnSecond() override;
    bool Gives(GiftGetType type) const override { return type == GiftGetType::TreaseBoxLevel; }

protected:
    HuntData* Record() const override = 0;
    /// Starts the hunt and its clock.
    void Begin();
    virtual void OnTimeUp() = 0;
};

}  // namespace watersort
