/*
 * Decodes a clip in pieces into a few buffers that wait in the queue of an OpenAL source.
 * SoundFeeder calls Feed() of each stream, about every 50 milliseconds if it has a thread;
 * FeedLocked() then takes back the played buffers, fills them with the next pieces and restarts a
 * source that ran dry. Each stream's state is guarded by its mutex. The feeder locks its own mutex
 * before a stream's, so a stream must not call the feeder while it holds its own.
 */
#include "engine/sound/sound_stream.h"

#include <algorithm>
#include <chrono>

namespace engine {

namespace {
constexpr int pieces = 4;
constexpr int piecesPerSecond = 4;
}  // namespace

SoundStream::SoundStream(SoundClipPtr streamed, ALuint source, bool loops, SoundFeeder& feeder)
    : clip(std::move(streamed)), source(source), loops(loops), feeder(feeder), reader(clip->file) {
    // A quarter of a second with two samples per frame: 22050 samples at a rate of 44100.
    room.resize(size_t(clip->rate / piecesPerSecond) * 2);
    free.resize(pieces);
    alGenBuffers(pieces, free.data());
    // Comes last, because the feeder's thread may call Feed() at once.
    feeder.Add(*this);
}

SoundStream::~SoundStream() {
    // Waits for a running Feed() to finish, so the buffers can then be taken apart without the
    // lock.
    feeder.Remove(*this);
    alSourceStop(source);
    alSourcei(source, AL_BUFFER, 0);
    for (const Piece& piece : queue) free.push_back(piece.buffer);
    alDeleteBuffers(ALsizei(free.size()), free.data());
}

void SoundStream::Play() {
    const std::lock_guard lock(mutex);
    isPlaying = true;
    FeedLocked();
}

void SoundStream::Pause() {
    const std::lock_guard lock(mutex);
    isPlaying = false;
    alSourcePause(source);
}

float SoundStream::Position() {
    const std::lock_guard lock(mutex);
    ALint inQueue = 0;
    alGetSourcei(source, AL_SAMPLE_OFFSET, &inQueue);
    // While looping, played grows past the end of the clip: with 100000 frames, 88200 played and
    // 22050 in the queue give frame 10250.
    const int64_t frame = played + inQueue;
    return float(double(loops ? frame % clip->frames : std::min(frame, clip->frames)) / clip->rate);
}

void SoundStream::SetPosition(float seconds) {
    const std::lock_guard lock(mutex);
    alSourceRewind(source);
    alSourcei(source, AL_BUFFER, 0);
    for (const Piece& piece : queue) free.push_back(piece.buffer);
    queue.clear();
    played = std::clamp<int64_t>(int64_t(double(seconds) * clip->rate), 0, clip->frames - 1);
    reader.Seek(played);
    isReadOut = false;
    FeedLocked();
}

bool SoundStream::HasEnded() {
    const std::lock_guard lock(mutex);
    ALint state = 0;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    return isReadOut && isPlaying && state == AL_STOPPED;
}

void SoundStream::Feed() {
    const std::lock_guard lock(mutex);
    FeedLocked();
}

void SoundStream::FeedLocked() {
    TakeBackPlayed();
    ALint state = 0;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    if (state == AL_STOPPED) {
        TakeBackPlayed();                        // it may have run out of buffers just now
        if (!isReadOut) alSourceRewind(source);  // a stopped source would count new pieces as played
    }
    while (!free.empty() && !isReadOut) {
        const int64_t frames = ReadPiece();
        if (frames == 0) break;
        const ALuint buffer = free.back();
        free.pop_back();
        SoundDevice::Fill(buffer, std::span(room).first(size_t(frames) * 2), clip->rate);
        alSourceQueueBuffers(source, 1, &buffer);
        queue.push_back({buffer, frames});
    }
    // The state was read before the rewind, so a source that ran dry is started again. After the
    // end the queue is empty, and nothing restarts.
    if (isPlaying && state != AL_PLAYING && !queue.empty()) alSourcePlay(source);
}

void SoundStream::TakeBackPlayed() {
    ALint count = 0;
    alGetSourcei(source, AL_BUFFERS_PROCESSED, &count);
    for (; count > 0 && !queue.empty(); --count) {
        alSourceUnqueueBuffers(source, 1, &queue.front().buffer);
        played += queue.front().frames;
        free.push_back(queue.front().buffer);
        queue.pop_front();
    }
}

/// Reads one piece. A loop continues within the piece, so that its seam cannot be heard.
int64_t SoundStream::ReadPiece() {
    int64_t frames = 0;
    bool isFresh = false;
    // A clip of 4000 frames looped into room for 11025 is read as 4000, 4000 and 3025. An empty
    // read right after the return to the beginning means that there is nothing to read, and has to
    // end the loop.
    while (size_t(frames) * 2 < room.size()) {
        const int64_t read = reader.Read(std::span(room).subspan(size_t(frames) * 2));
        frames += read;
        if (read > 0) {
            isFresh = false;
        } else if (!loops || isFresh) {
            isReadOut = true;
            break;
        } else {
            reader.Seek(0);
            isFresh = true;
        }
    }
    return frames;
}

SoundFeeder::SoundFeeder(bool hasThread) {
    if (hasThread) thread = std::jthread([this](const std::stop_token& end) { Run(end); });
}

void SoundFeeder::Add(SoundStream& stream) {
    const std::lock_guard lock(mutex);
    streams.push_back(&stream);
}

void SoundFeeder::Remove(SoundStream& stream) {
    const std::lock_guard lock(mutex);
    std::erase(streams, &stream);
}

void SoundFeeder::Feed() {
    const std::lock_guard lock(mutex);
    for (SoundStream* stream : streams) stream->Feed();
}

void SoundFeeder::SetPaused(bool paused) {
    const std::lock_guard lock(mutex);
    isPaused = paused;
    pause.notify_all();
}

void SoundFeeder::Run(const std::stop_token& end) {
    while (!end.stop_requested()) {
        Feed();
        std::unique_lock lock(mutex);
        // The condition is never true, so this wait ends after 50 milliseconds or at a stop
        // request. It releases the mutex, so that streams can come and go meanwhile.
        pause.wait_for(lock, end, std::chrono::milliseconds(50), [] { return false; });
        pause.wait(lock, end, [this] { return !isPaused; });
    }
}

}  // namespace engine
