#pragma once
#include "framework/sound/audio_action.h"

#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <vector>

namespace framework {

enum class AudioCompositeType { Parallel = 1, Sequence = 2, Single = 3 };

/// Sounds that belong together. Each is announced with "AudioPlayStart" and "AudioPlayEnd".
class AudioCompositeBase : public Tracked {
public:
    virtual void Play(const std::vector<int>& ids) = 0;
    /// All of them, or those of one kind.
    virtual void Stop(std::optional<VoiceType> kind = {});
    /// Gives how far it has come, in seconds.
    float StopByGUID(int guid);
    /// Sounds that would never end by themselves, but for the named ones. Music plays on.
    void StopLoops(const std::vector<int>& exceptGuids);
    void Pause(bool paused);
    /// None once it is over: keep the number.
    AudioAction* Find(int guid) const;

protected:
    /// None, with a line, when there is no such sound.
    AudioAction* Begin(int id, float from = 0, bool mayLoop = true);
    bool IsPlaying() const { return !playing.empty(); }
    /// One has come to its end.
    virtual void Ended() {}

private:
    friend class AudioManager;
    void Step();
    void SetVolume(VoiceType kind, float volume);

    std::vector<std::unique_ptr<AudioAction>> playing;
};

/// All at once.
class AudioParallel : public AudioCompositeBase {
public:
    void Play(const std::vector<int>& ids) override;
    /// Begins so many seconds into the file. Gives the number under which it can be stopped; 0 when nothing began.
    int Play(int id, float from = 0);
    void Play(int id, Object& source);

private:
    /// The same short sound began a moment ago: a second one would only be louder.
    bool IsEcho(int id);
    std::map<int, double> begun;
};

/// One after the other. What loops plays once.
class AudioSequence : public AudioCompositeBase {
public:
    void Play(const std::vector<int>& ids) override;
    void Stop(std::optional<VoiceType> kind = {}) override;

private:
    void Ended() override;
    std::deque<int> waiting;
};

/// One at a time: the next begins when the present one has faded.
class AudioSingle : public AudioCompositeBase {
public:
    void Play(const std::vector<int>& ids) override;
    void Stop(std::optional<VoiceType> kind = {}) override;

private:
    void Ended() override;
    std::optional<int> next;
};

}  // namespace framework
