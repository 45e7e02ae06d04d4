#include "engine/sound/sound_clip.h"

#include "engine/core/console.h"

#include <algorithm>
#include <cstring>

namespace engine {

namespace {
constexpr int longestWhole = 8;  ///< seconds
}

SoundReader::SoundReader(std::string_view bytes) : bytes(bytes) {
    static SF_VIRTUAL_IO access{
        [](void* user) { return sf_count_t(static_cast<SoundReader*>(user)->bytes.size()); },
        [](sf_count_t offset, int whence, void* user) {
            auto& self = *static_cast<SoundReader*>(user);
            const auto size = sf_count_t(self.bytes.size());
            const sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? self.place : size;
            return self.place = std::clamp<sf_count_t>(from + offset, 0, size);
        },
        [](void* room, sf_count_t wanted, void* user) {
            auto& self = *static_cast<SoundReader*>(user);
            const sf_count_t count = std::clamp<sf_count_t>(wanted, 0, sf_count_t(self.bytes.size()) - self.place);
            std::memcpy(room, self.bytes.data() + self.place, size_t(count));
            self.place += count;
            return count;
        },
        [](const void*, sf_count_t, void*) { return sf_count_t(0); },
        [](void* user) { return static_cast<SoundReader*>(user)->place; },
    };
    file = sf_open_virtual(&access, SFM_READ, &info, this);
}

SoundReader::~SoundReader() {
    if (file) sf_close(file);
}

const char* SoundReader::Error() const {
    if (!file) return sf_strerror(nullptr);
    if (info.channels < 1 || info.channels > 2) return "neither mono nor stereo";
    return info.frames > 0 && info.samplerate > 0 ? nullptr : "no sound in it";
}

int64_t SoundReader::Read(std::span<int16_t> room) {
    return std::max<int64_t>(sf_readf_short(file, room.data(), sf_count_t(room.size()) / info.channels), 0);
}

void SoundReader::Seek(int64_t frame) { sf_seek(file, frame, SEEK_SET); }

SoundClipPtr SoundClip::FromBytes(std::string bytes, std::string_view name) {
    auto clip = std::make_shared<SoundClip>();
    SoundReader reader(bytes);
    if (const char* error = reader.Error()) {
        Console::Error("sound '{}' cannot be read: {}", name, error);
        return clip;
    }
    clip->rate = reader.Info().samplerate;
    clip->channels = reader.Info().channels;
    clip->frames = reader.Info().frames;
    if (clip->frames > int64_t(clip->rate) * longestWhole) {
        clip->bytes = std::move(bytes);
        return clip;
    }
    clip->samples.resize(size_t(clip->frames * clip->channels));
    clip->frames = reader.Read(clip->samples);  // a file that was cut off has fewer than it says
    clip->samples.resize(size_t(clip->frames * clip->channels));
    return clip;
}

}  // namespace engine
