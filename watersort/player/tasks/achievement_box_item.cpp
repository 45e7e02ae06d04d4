/*
 * Shows one reward box on the bar and collects it on a click. Only the position is stored: Refresh
 * and Open ask TaskControl which box is there now, since the row of boxes can move on.
 */
#include "watersort/player/tasks/achievement_box_item.h"

#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/tasks/task_control.h"

namespace watersort {

void AchievementBoxItem::OnCreate() { AddClick(sceneObject, Bind<&AchievementBoxItem::Open>(this)); }

void AchievementBoxItem::SetData(int newPlace) {
    constexpr float height = 19;
    place = newPlace;
    const float step = sceneObject->Parent()->transform.Width() / TaskControl::shownBoxes;
    sceneObject->transform.SetAnchor({0, .5f});
    // The last box is at the right end: if 5 boxes shared a width of 500, place 0 would be at 100
    // and place 4 at 500.
    sceneObject->transform.SetAnchoredPosition({step * float(place + 1), height});
    Refresh();
}

void AchievementBoxItem::Refresh() {
    const TaskConfig* box = TaskControl::Instance().ShownBox(place);
    sceneObject->SetActive(box != nullptr);
    if (!box) return;
    const TaskState state = TaskControl::Instance().StateOf(*box);
    SetSprite(Get<Image>("CloseBoxImage"), box->rewardIconName, box->rewardIconAtlaName);
    SetSprite(Get<Image>("OpenBoxImage"), box->rewardIconName + "_1", box->rewardIconAtlaName);
    Get("CloseBoxImage")->SetActive(state != TaskState::Com);
    Get("OpenBoxImage")->SetActive(state == TaskState::Com);
    Get("LigEffObj")->SetActive(state == TaskState::WaitGet);
    Get<Text>("TargetValueText")->SetWords(std::to_string(box->TaskTarget));
}

// Collect returns false for a box that is not ready or was already opened, so such clicks make no
// sound.
void AchievementBoxItem::Open() {
    const TaskConfig* box = TaskControl::Instance().ShownBox(place);
    if (box && TaskControl::Instance().Collect(*box, sceneObject->transform.WorldPosition()))
        AudioCtrl::PlayAudio(AudioDefine::btnSound);
}

}  // namespace watersort
