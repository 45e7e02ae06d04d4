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
    /// Returns where the offered boosts begin and end, measured down from the upper edge. Both are 0 if there are none.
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
    /// Plays the last animation of a boost's button. If the boost is GoldAtOnce, gold flies out of it.
    Task<> ShowTaken(Boost boost);
    Task<> ShineOnOffers();
    void OnTasks(const Args*) { ShowTaskPoint(); }
    void ShowTaskPoint();
    /// Checks every second whether a reward can be collected, since a task may have to wait although it is done.
    Task<> WaitForTasks();

    struct Buff {
        Ref<Object> panel;
        Ref<Text> words, left;
    };
    std::array<Buff, 2> buffs;              ///< by Boost, without GoldAtOnce, which has no duration
    std::array<Ref<UIVideoBtn>, 3> offers;  ///< by Boost
    std::optional<Boost> taken;             ///< its button is disappearing
    Ref<Text> textVideoName;
    Ref<Object> goldIcon, taskRp;
    RunningNumber gold;
};

}  // namespace parking
