#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

/// A sound that can be played. Short sounds are decoded immediately, long ones piece by piece while they play.
class SoundClip {
public:
    SoundClip() = default;
    /// If the file cannot be read, logs an error with its name. The clip is silent and has no length then.
    SoundClip(std::string file, std::string_view name);
    ~SoundClip();
    SoundClip(const SoundClip&) = delete;

    float Seconds() const { return float(double(frames) / rate); }
    bool IsStreamed() const { return !file.empty(); }

    int rate = 1;
    int64_t frames = 0;
    uint32_t buffer = 0;  ///< the device's buffer with the decoded sound; 0 if the clip is streamed
    std::string file;     ///< the bytes of the file, if the clip is streamed
};
using SoundClipPtr = std::shared_ptr<const SoundClip>;

}  // namespace engine
