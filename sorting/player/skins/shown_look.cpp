/*
 * Settles the state of a try-out before it reads the look, so asking for a look can also change
 * the player's progress.
 */
#include "sorting/player/skins/shown_look.h"

namespace sorting {

int ShownLook(int group, int plainLook) {
    LevelData& progress = Progress();
    const auto found = progress.skins.find(std::to_string(group));
    if (found == progress.skins.end()) return plainLook;
    SkinData& skin = found->second;
    if (skin.tempSkinId != 0) {
        // With a try-out from level 7, replaying level 3 shows the usual look but keeps the
        // try-out; level 8 ends it.
        const bool isOnTrial = progress.CurrentLevel == skin.tryoutStartLevel && progress.IsAtNewestLevel();
        skin.itemId = isOnTrial ? skin.tempSkinId : skin.tempBackSkinId;
        if (progress.CurrentLevel > skin.tryoutStartLevel) skin.tempSkinId = skin.tempBackSkinId = 0;
    }
    return skin.itemId != 0 ? skin.itemId : plainLook;
}

}  // namespace sorting
