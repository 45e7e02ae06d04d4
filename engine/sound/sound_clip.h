#pragma once
#include "engine/sound/mixer.h"

#include <sndfile.h>

#include <span>

namespace engine {

class SoundClip {
public:
    /// From the bytes of a file. What cannot be read is said by name and stands in as a clip without length.
    static SoundClipPtr FromBytes(std::string bytes, std::string_view name);

    float Seconds() const { return float(double(frames) / rate); }
    /// Too long to be decoded at once.
    bool IsStreamed() const { return !bytes.empty(); }

    int rate = 1, channels = 1;
    int64_t frames = 0;
    std::vector<int16_t> samples;
    std::string bytes;  ///< the file itself, if it is streamed

    /// Its samples in the device's memory, from its first playing on.
    mutable std::shared_ptr<struct SoundBuffer> buffer;
};

/// Decodes the bytes of a sound file, which have to outlive it.
class SoundReader {
public:
    explicit SoundReader(std::string_view bytes);
    ~SoundReader();
    SoundReader(const SoundReader&) = delete;

    const char* Error() const;  ///< null when the file can be read
    const SF_INFO& Info() const { return info; }
    /// Fills the room with whole frames and returns how many; 0 at the end.
    int64_t Read(std::span<int16_t> room);
    void Seek(int64_t frame);

private:
    std::string_view bytes;
    sf_count_t place = 0;
    SF_INFO info{};
    SNDFILE* file;
};

}  // namespace engine
