#pragma once
#include "engine/sound/sound_device.h"

#include <array>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace engine {

/// Plays a long clip on a source, always a second ahead. May be used from any thread.
class SoundStream {
public:
    SoundStream(SoundClipPtr clip, ALuint source, bool loops);
    ~SoundStream();
    SoundStream(const SoundStream&) = delete;

    void Play();
    void Pause();
    float Position();
    void SetPosition(float seconds);
    bool HasEnded();

    /// Reads on as far as there is room.
    void Feed();

private:
    struct Piece {
        ALuint buffer;
        int64_t frames;
    };
    void FeedLocked();
    void TakeBackPlayed();
    int64_t ReadPiece();

    std::mutex mutex;
    const SoundClipPtr clip;
    const ALuint source;
    const bool loops;
    SoundReader reader;
    std::vector<int16_t> room;
    std::vector<ALuint> free;
    std::deque<Piece> queue;
    int64_t played = 0;  ///< frames before those in the queue
    bool isPlaying = false, isReadOut = false;
};

/// The thread that feeds the streams of a device that is heard.
class SoundFeeder {
public:
    SoundFeeder();
    ~SoundFeeder();
    void Add(SoundStream& stream);
    /// From now on nobody but the caller uses the stream.
    void Remove(SoundStream& stream);

private:
    void Run();

    std::mutex mutex;
    std::condition_variable ends;
    std::vector<SoundStream*> streams;
    bool isEnding = false;
    std::thread thread;
};

}  // namespace engine
