#pragma once
#include "engine/core/args.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/sound/audio_composite.h"

#include <map>
#include <set>
#include <vector>

namespace framework {

/// Manages the table of sounds, the volume settings and all playing sounds. Use UIAudioManager to play sounds.
class AudioManager : public Tracked, public Single<AudioManager> {
public:
    AudioManager();

    /// Reads the table of sounds, once.
    void InitAudioManager();
    void InitAudioManager(std::vector<AudioData> rows);
    /// Stops all sounds and discards the table when the player leaves the game.
    void Destroy();

    /// Returns a row of the table of sounds. If there is none, returns nullptr and logs an error the first time.
    const AudioData* GetAudioData(int id);

    /// Sets a volume from 0 to 1, saves it, and applies it at once.
    static void SetMusicGameVolume(VoiceType kind, float volume);
    static void SetGameVolume(float volume);
    static float VolumeOf(VoiceType kind);

    /// Sets the object at which sounds of the scene are heard, usually the camera. Without it they are equally loud
    /// everywhere.
    void MoveAudioListen(Object& newListener) { listener = &newListener; }
    const Object* Listener() const { return listener.Get(); }

    /// Creates a group of sounds, such as an AudioParallel, which exists until the player leaves the game.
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
    std::vector<Owned<AudioCompositeBase>> nodes, left;  ///< `left` is deleted a frame later: its code may be running
    TaskScope tasks;
};

}  // namespace framework
