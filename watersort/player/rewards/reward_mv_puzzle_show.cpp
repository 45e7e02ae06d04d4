/*
 * Fills one place on a shelf with a collected thing, laying out the picture, name and time from
 * the top down by the picture's size.
 */
#include "watersort/player/rewards/reward_mv_puzzle_show.h"

#include "framework/screens/clicks.h"
#include "watersort/base/screens/remote_pictures.h"
#include "watersort/base/sound/audio_ctrl.h"

namespace watersort {

void RewardMvPuzzleShow::SetData(const CollectedThing& thing, bool bringsShelf) {
    constexpr float nameHeight = 40, timeBelow = 40;
    Transform& picture = imgMvpuzzleIcon->transform;
    picture.SetSize(thing.size);
    // Half the height down keeps the tops of all pictures level: -82 for a height of 164.
    picture.SetAnchoredPosition({0, -thing.size.y / 2});
    RemotePictures::Instance().Forget(*imgMvpuzzleIcon.Get());  // the reused row may still be loading another picture
    thing.showPicture(imgMvpuzzleIcon);
    texMvpuzzleName->object.SetActive(!thing.name.empty());
    texMvpuzzleName->SetWords(thing.name);
    texGetTime->SetWords(thing.time);
    // A picture 164 high puts the time at 204, or at 244 with a name in between.
    const float below = thing.size.y + timeBelow + (thing.name.empty() ? 0 : nameHeight);
    texGetTime->transform.SetAnchoredPosition({0, -below});
    objPlat->SetActive(bringsShelf);
    // The handler keeps its own copy of onPressed, so `thing` needn't outlive this call.
    AddClick(imgMvpuzzleIcon, Delegate<void()>(this, [onPressed = thing.onPressed] {
                 AudioCtrl::PlayAudio(AudioDefine::btnSound);
                 onPressed();
             }));
}

}  // namespace watersort
