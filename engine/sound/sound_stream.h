#pragma once
#include "engine/sound/sound_clip.h"
#include "engine/sound/sound_device.h"
#include "engine/sound/sound_reader.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {

class SoundFeeder;

/// Plays a long clip on a source, and reads about a second ahead. Can be used from any thread.
class SoundStream {
public:
    SoundStream(SoundClipPtr clip, ALuint source, bool loops, SoundFeeder& feeder);
    ~SoundStream();
    SoundStream(const SoundStream&) = delete;

    void Play();
    void Pause();
    float Position();
    void SetPosition(float seconds);
    bool HasEnded();

    /// Reads the next pieces of the clip into all free buffers.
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
    SoundFeeder& feeder;
    SoundReader reader;
    std::vector<int16_t> room;
    std::vector<ALuint> free;
    std::deque<Piece> queue;
    int64_t played = 0;  ///< frames played before those in the queue
    bool isPlaying = false, isReadOut = false;
};

/// Supplies all streams with decoded sound, on a thread of its own or whenever Feed() is called.
class SoundFeeder {
public:
    explicit SoundFeeder(bool hasThread);
    void Add(SoundStream& stream);
    /// Stops supplying a stream. When this returns, the feeder no longer uses it.
    void Remove(SoundStream& stream);
    void Feed();
    /// Lets the feeder's thread sleep while all sounds are paused.
    void SetPaused(bool paused);

private:
    void Run(const std::stop_token& end);

    std::mutex mutex;
    std::condition_variable_any pause;
    std::vector<SoundStream*> streams;
    bool isPaused = false;
    std::jthread thread;
};

}  // namespace engine
