#pragma once
#include "framework/sound/audio_action.h"

#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <vector>

namespace framework {

enum class AudioCompositeType { Parallel = 1, Sequence = 2, Single = 3 };

/// Base class for a group of playing sounds. Sends "AudioPlayStart" and "AudioPlayEnd" for each sound.
class AudioCompositeBase : public Tracked {
public:
    virtual void Play(const std::vector<int>& ids) = 0;
    /// Stops all sounds, or those of one type.
    virtual void Stop(std::optional<VoiceType> kind = {});
    /// Stops a sound. Returns its position in seconds, or 0 if it has already ended.
    float StopByGUID(int guid);
    /// Stops all looping sounds except music and the given ones.
    void StopLoops(const std::vector<int>& exceptGuids);
    void Pause(bool paused);
    /// Returns a playing sound, or nullptr once it has ended. Keep the guid and not the pointer.
    AudioAction* Find(int guid) const;

protected:
    /// Starts a sound. Logs an error and returns nullptr if there is no such sound.
    AudioAction* Begin(int id, float from = 0, bool mayLoop = true);
    bool IsPlaying() const { return !playing.empty(); }
    /// Called when a sound has ended.
    virtual void Ended() {}

private:
    friend class AudioManager;
    void Step();
    void SetVolume(VoiceType kind, float volume);

    std::vector<std::unique_ptr<AudioAction>> playing;
};

/// Plays sounds at the same time.
class AudioParallel : public AudioCompositeBase {
public:
    void Play(const std::vector<int>& ids) override;
    /// Starts a sound `from` seconds into its file. Returns the guid with which it can be stopped, or 0 if nothing was
    /// started.
    int Play(int id, float from = 0);
    void Play(int id, Object& source);

private:
    /// Returns true if the same one-shot sound started a moment ago: playing it twice would only make it louder.
    bool IsEcho(int id);
    std::map<int, double> begun;
};

/// Plays sounds one after the other. Looping sounds play only once.
class AudioSequence : public AudioCompositeBase {
public:
    void Play(const std::vector<int>& ids) override;
    void Stop(std::optional<VoiceType> kind = {}) override;

private:
    void Ended() override;
    std::deque<int> waiting;
};

/// Plays one sound at a time. The next one starts when the current one has faded out.
class AudioSingle : public AudioCompositeBase {
public:
    void Play(const std::vector<int>& ids) override;
    void Stop(std::optional<VoiceType> kind = {}) override;

private:
    void Ended() override;
    std::optional<int> next;
};

}  // namespace framework
