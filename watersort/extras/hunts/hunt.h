#pragma once
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/player/events/activity_level_ctrl.h"

#include <string_view>

namespace watersort {

/// Name of the message that is sent when the time left in a treasure hunt has changed.
constexpr std::string_view RefreshBoxTimeShow = "RefreshBoxTimeShow";

/// Base class of treasure hunts, in which the player has a limited time to win keys. There is a hunt with one box to
/// open, and one with three.
class Hunt : public ActivityLevelCtrl {
public:
    using ActivityLevelCtrl::ActivityLevelCtrl;
    /// Returns the treasure hunt that this build has: the one with one box, or the one with three.
    static Hunt* Current();

    /// Returns the seconds left in the hunt, or 0 if there is none.
    int CurTimeCount() const { return IsOpen() ? Record()->curTimeCount : 0; }
    /// Shows the player where the key is, or the boxes to open. Called when the player presses the button of the hunt
    /// on the home screen.
    virtual void ShowGoal() = 0;
    /// Returns how many keys the player can use on the home screen. IsCanOpenBox() returns whether they are enough for
    /// a box.
    virtual int HaveKeyNum() const { return 0; }
    virtual bool IsCanOpenBox() const { return false; }

    struct Loss {
        std::string_view picture, words;
    };
    /// Returns the message that tells the player that the time is up. OnLossSeen() is called after the player has read
    /// it.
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
