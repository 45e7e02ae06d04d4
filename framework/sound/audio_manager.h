#pragma once
#include "engine/core/args.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/sound/audio_composite.h"

#include <map>
#include <set>
#include <vector>

namespace framework {

/// The table of sounds, both volumes, and everything that plays. To play something, ask the UIAudioManager.
class AudioManager : public Tracked, public Single<AudioManager> {
public:
    AudioManager();

    /// Reads the table of sounds, once.
    void InitAudioManager();
    void InitAudioManager(std::vector<AudioData> rows);
    /// The game is left: everything falls silent.
    void Destroy();

    /// None, said once, when there is no such sound.
    const AudioData* GetAudioData(int id);

    /// From 0 to 1. Kept, and heard at once.
    static void SetMusicGameVolume(VoiceType kind, float volume);
    static void SetGameVolume(float volume);
    static float VolumeOf(VoiceType kind);

    /// Sounds of the scene are heard from there: usually its camera. Until then they are as loud everywhere.
    void MoveAudioListen(Object& newListener) { listener = &newListener; }
    const Object* Listener() const { return listener.Get(); }

    /// Lives until the game is left.
    template <class Composite>
    Composite& CreateNode() {
        return static_cast<Composite&>(*nodes.emplace_back(new Composite()));
    }

private:
    Task<> StepNodes();
    void OnVolumeChange(const Args* args);

    std::map<int, AudioData> table;
    bool isInit = false;
    std::set<int> missed;
    Ref<Object> listener;
    std::vector<Owned<AudioCompositeBase>> nodes, left;  ///< who is left may still be on his way out
    TaskScope tasks;
};

}  // namespace framework
