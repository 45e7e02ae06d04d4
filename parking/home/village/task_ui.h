#pragma once
#include "common/widgets/running_number.h"
#include "common/widgets/state_component.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/slider.h"
#include "parking/base/screens/pop_up.h"
#include "parking/player/tasks/game_tasks.h"

#include <array>

namespace parking {

/// A task with its reward. When the reward is collected, the next task takes its place.
class TownTaskItem : public BaseItem {
public:
    explicit TownTaskItem(size_t place) : place(place) {}
    /// Called with the clicked button when the player has got the reward.
    Handlers<Object*> onPaid;
    /// Updates the progress after another task was paid, since its gold may count for this task.
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Show();
    void ShowTask(const GameTask& task, const GameTaskConfig& row);
    void FillBar(float from, float to);
    Task<> ShowWait();

    void Claim();
    static bool Pay(size_t place, bool waits);
    void ShowPaid(Object& button);
    Task<> ShowNext();

    const size_t place;
    Ref<StateComponent> state;
    Ref<Slider> task_progress;
    Ref<Object> btn_noFinish_task;
    Ref<Button> btn_finish_task;
    Ref<UIVideoBtn> btn_ad_finish_task, btn_ad_skip_timer;
    Ref<Image> taskImg;
    Ref<Text> taskName, task_txt, timerText;
    std::array<Ref<Text>, 3> rewards;
    Tween filling;
};

/// The screen in the village that shows the player's three tasks and pays their rewards.
class TaskUI : public PopUp {
private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OnPaid(Object* button);

    Ref<Object> goldIcon;
    RunningNumber gold;
    std::vector<Owned<TownTaskItem>> rows;
};

}  // namespace parking
