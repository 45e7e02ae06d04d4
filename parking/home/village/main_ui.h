#pragma once
#include "common/widgets/running_number.h"
#include "common/widgets/ui_video_btn.h"
#include "framework/screens/screen.h"
#include "parking/player/village/boosts.h"

#include <array>
#include <optional>
#include <utility>

namespace parking {

/// Over the village: the purse, the boosts that run and those for a video, the tasks, and the way back to the yards.
class MainUI : public BaseUI {
public:
    /// From where to where, down from the upper edge, there are boosts to be had. Both 0: there are none.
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
    /// The button of the boost swells and is gone; gold flies out of it.
    Task<> ShowTaken(Boost boost);
    Task<> ShineOnOffers();
    void OnTasks(const Args*) { ShowTaskPoint(); }
    void ShowTaskPoint();
    /// One that was done while it had to wait can be paid when its wait is over.
    Task<> WaitForTasks();

    struct Buff {
        Ref<Object> panel;
        Ref<Text> words, left;
    };
    std::array<Buff, 2> buffs;              ///< by Boost; gold at once is none that runs
    std::array<Ref<UIVideoBtn>, 3> offers;  ///< by Boost
    std::optional<Boost> taken;             ///< its button is on its way out
    Ref<Text> textVideoName;
    Ref<Object> goldIcon, taskRp;
    RunningNumber gold;
};

}  // namespace parking
