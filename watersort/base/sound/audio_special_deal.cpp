/*
 * Waits until the game has been entered, then regularly gives the audio manager the ids of the
 * loops that may continue.
 */
#include "watersort/base/sound/audio_special_deal.h"

#include "framework/sound/ui_audio_manager.h"
#include "framework/start/game_start_entry.h"
#include "watersort/base/sound/audio_ctrl.h"

namespace watersort {

Task<> AudioSpecialDeal::Watch() {
    co_await Until([] { return GameStartEntry::EnterGame(); });
    // The loop has no end of its own: it runs until Disabled() cancels the task.
    for (;;) {
        co_await Seconds(1);
        UIAudioManager::Instance().StopParallelLoops(AudioCtrl::PouringSounds());
    }
}

}  // namespace watersort
