#pragma once
#include "framework/screens/base_ui.h"
#include "framework/screens/clicks.h"
#include "watersort/base/sound/audio_ctrl.h"

namespace watersort {

/// A press on it closes the screen, and is heard.
template <class T>
void AddClose(const Ref<T>& target, BaseUI& screen) {
    AddClick(target, Delegate<void()>(&screen, [&screen] {
                 AudioCtrl::PlayAudio(AudioDefine::btnSound);
                 screen.CloseSelf();
             }));
}

}  // namespace watersort
