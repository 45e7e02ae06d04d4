#pragma once
#include "framework/screens/base_ui.h"
#include "framework/screens/clicks.h"
#include "watersort/base/sound/audio_ctrl.h"

namespace watersort {

/// The button closes the screen, and is heard.
inline void AddClose(const Ref<Button>& button, BaseUI& screen) {
    AddClick(button, Delegate<void()>(&screen, [&screen] {
                 AudioCtrl::PlayAudio(AudioDefine::btnSound);
                 screen.CloseSelf();
             }));
}

}  // namespace watersort
