/*
 * Plays each id at its source object through one shared parallel group, created when needed.
 */
#include "framework/sound/scene_audio_manager.h"

namespace framework {

void SceneAudioManager::Play(Object& source, const std::vector<int>& ids) {
    if (!parallel) parallel = &AudioManager::Instance().CreateNode<AudioParallel>();
    for (const int id : ids) parallel->Play(id, source);
}

}  // namespace framework
