#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

/// A sound that can be played. A short one is decoded at once, a long one piece by piece while it plays.
class SoundClip {
public:
    SoundClip() = default;
    /// What cannot be read is said by name, and is silent and without length.
    SoundClip(std::string file, std::string_view name);
    ~SoundClip();
    SoundClip(const SoundClip&) = delete;

    float Seconds() const { return float(double(frames) / rate); }
    bool IsStreamed() const { return !file.empty(); }

    int rate = 1;
    int64_t frames = 0;
    uint32_t buffer = 0;  ///< of the device, once it is decoded
    std::string file;     ///< the bytes, as long as it is not
};
using SoundClipPtr = std::shared_ptr<const SoundClip>;

}  // namespace engine
