/*
 * Decodes short sounds into a device buffer at once, and keeps the file's bytes of longer ones for
 * streaming.
 */
#include "engine/sound/sound_clip.h"

#include "engine/core/console.h"
#include "engine/sound/sound_device.h"
#include "engine/sound/sound_reader.h"

#include <vector>

namespace engine {

namespace {
constexpr int longestWhole = 8;  ///< seconds
}

SoundClip::SoundClip(std::string bytes, std::string_view name) {
    SoundReader reader(bytes);
    if (const char* error = reader.Error()) {
        Console::Error("cannot read the sound '{}': {}", name, error);
        // Leaves frames at 0 and rate at 1, so Seconds() returns 0.
        return;
    }
    rate = reader.Rate();
    frames = reader.Frames();
    // At 44100 frames per second, up to 352800 frames are decoded whole.
    if (frames > int64_t(rate) * longestWhole) {
        file = std::move(bytes);
        return;
    }
    std::vector<int16_t> samples(size_t(frames) * 2);
    frames = reader.Read(samples);  // a truncated file has fewer than it says
    samples.resize(size_t(frames) * 2);
    alGenBuffers(1, &buffer);
    SoundDevice::Fill(buffer, samples, rate);
}

SoundClip::~SoundClip() {
    if (buffer) alDeleteBuffers(1, &buffer);
}

}  // namespace engine
