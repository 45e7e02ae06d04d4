#pragma once
#include "common/widgets/running_number.h"
#include "common/widgets/ui_video_btn.h"
#include "framework/screens/screen.h"
#include "parking/player/village/boosts.h"

#include <array>
#include <optional>
#include <utility>

namespace parking {

/// The screen over the village: the gold, the active and the offered boosts, the tasks, and the way back to the yards.
class MainUI : public BaseUI {
public:
    /// Returns the upper and lower end of the buttons that offer boosts, in UI units below the upper edge of the
    /// screen. Both are 0 if there are none.
    std::pair<float, float> OffersSpan() const;

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void OnGold(const Args*) { CountTo(0); }
    void CountTo(float delay);
    void OnCollected(Vec2 screen);

    void ShowBuffs();
    void ShowOffers();
    void Arrange();
    /// Lets the button of a boost disappear after its video. If the boost is GoldAtOnce, coins fly out of the button.
    Task<> ShowTaken(Boost boost);
    Task<> ShineOnOffers();
    void OnTasks(const Args*) { ShowTaskPoint(); }
    void ShowTaskPoint();
    /// Updates the red dot on the task button every second, since the reward for a completed task may become available
    /// just by waiting.
    Task<> WaitForTasks();

    struct Buff {
        Ref<Object> panel;
        Ref<Text> words, left;
    };
    std::array<Buff, 2> buffs;  ///< panels of active boosts, by Boost; GoldAtOnce has no duration and no panel
    std::array<Ref<UIVideoBtn>, 3> offers;  ///< buttons that offer a boost for a video, by Boost
    std::optional<Boost> taken;             ///< the boost whose button is disappearing
    Ref<Text> textVideoName;
    Ref<Object> goldIcon, taskRp;
    RunningNumber gold;
};

}  // namespace parking
