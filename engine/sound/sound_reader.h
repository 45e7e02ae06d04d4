#pragma once
#include <sndfile.h>

#include <cstdint>
#include <span>
#include <string_view>

namespace engine {

/// Decodes the bytes of a sound file into frames of two samples, left and right. The bytes must outlive the reader.
class SoundReader {
public:
    explicit SoundReader(std::string_view bytes);
    ~SoundReader();
    SoundReader(const SoundReader&) = delete;

    const char* Error() const;  ///< says why the file can't be read; nullptr if it can
    int Rate() const { return info.samplerate; }
    int64_t Frames() const { return info.frames; }
    /// Fills `room` with whole frames and returns their number, which is 0 at the end.
    int64_t Read(std::span<int16_t> room);
    void Seek(int64_t frame);

private:
    std::string_view bytes;
    sf_count_t place = 0;
    SF_INFO info{};
    SNDFILE* file;
};

}  // namespace engine
