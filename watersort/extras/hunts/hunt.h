#pragma once
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/player/events/activity_level_ctrl.h"

#include <string_view>

namespace watersort {

/// A message: the time of the hunt has run on.
constexpr std::string_view RefreshBoxTimeShow = "RefreshBoxTimeShow";

/// A search for boxes and keys against the time: for one key, or for those of three boxes.
class Hunt : public ActivityLevelCtrl {
public:
    using ActivityLevelCtrl::ActivityLevelCtrl;
    /// The one of the two that this build has.
    static Hunt* Current();

    /// Seconds that are left.
    int CurTimeCount() const { return IsOpen() ? Record()->curTimeCount : 0; }
    /// Where the button at home leads.
    virtual void ShowGoal() = 0;
    /// Keys that the player can use at home, and whether they are enough for a box.
    virtual int HaveKeyNum() const { return 0; }
    virtual bool IsCanOpenBox() const { return false; }

    struct Loss {
        std::string_view picture, words;
    };
    /// What the player hears when the time is up, and what follows when he has.
    virtual Loss LossTip() const = 0;
    virtual void OnLossSeen() = 0;

    void OnSecond() override;
    bool Gives(GiftGetType type) const override { return type == GiftGetType::TreaseBoxLevel; }

protected:
    HuntData* Record() const override = 0;
    /// The player sets off.
    void Begin();
    virtual void OnTimeUp() = 0;
};

}  // namespace watersort
