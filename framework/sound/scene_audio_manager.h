#pragma once
#include "framework/sound/audio_manager.h"

namespace framework {

/// Plays sounds that come from an object of the scene and end with it.
class SceneAudioManager : public Single<SceneAudioManager> {
public:
    void Play(Object& source, const std::vector<int>& ids);
    void PauseAll(bool paused) {
        if (parallel) parallel->Pause(paused);
    }
    void StopAll() {
        if (parallel) parallel->Stop();
    }

private:
    Ref<AudioParallel> parallel;
};

}  // namespace framework
