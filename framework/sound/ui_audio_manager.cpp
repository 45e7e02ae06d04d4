/*
 * Passes lists of sounds to the group for the requested type, and pauses or stops the three groups
 * together. Node creates a group that doesn't exist yet, so PauseAll and StopAll may create empty
 * ones.
 */
#include "framework/sound/ui_audio_manager.h"

namespace framework {

void UIAudioManager::Play(AudioCompositeType type, const std::vector<int>& ids) {
    switch (type) {
        case AudioCompositeType::Parallel: return Node(parallel).Play(ids);
        case AudioCompositeType::Sequence: return Node(sequence).Play(ids);
        case AudioCompositeType::Single: return Node(single).Play(ids);
    }
}

void UIAudioManager::PauseAll(bool paused) {
    Node(parallel).Pause(paused);
    Node(sequence).Pause(paused);
    Node(single).Pause(paused);
}

void UIAudioManager::StopAll() {
    Node(parallel).Stop();
    Node(sequence).Stop();
    Node(single).Stop();
}

}  // namespace framework
