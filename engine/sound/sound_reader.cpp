/*
 * Lets libsndfile decode a sound from memory and hands out 16-bit stereo frames, whether the file
 * is mono or stereo. Callers check Error() before they read. The bytes are only viewed, so they
 * must outlive the reader.
 */
#include "engine/sound/sound_reader.h"

#include <algorithm>
#include <cstring>

namespace engine {

SoundReader::SoundReader(std::string_view bytes) : bytes(bytes) {
    static SF_VIRTUAL_IO access{
        [](void* user) { return sf_count_t(static_cast<SoundReader*>(user)->bytes.size()); },
        [](sf_count_t offset, int whence, void* user) {
            auto& self = *static_cast<SoundReader*>(user);
            const auto size = sf_count_t(self.bytes.size());
            const sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? self.place : size;
            // Staying within the bytes keeps the remaining count in the read callback from going
            // negative.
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
    // The library keeps this pointer for its callbacks, so the reader must stay at its address.
    file = sf_open_virtual(&access, SFM_READ, &info, this);
}

SoundReader::~SoundReader() {
    if (file) sf_close(file);
}

const char* SoundReader::Error() const {
    // Without a file, this gives the reason why the last opening failed.
    if (!file) return sf_strerror(nullptr);
    if (info.channels < 1 || info.channels > 2) return "it is neither mono nor stereo";
    return info.frames > 0 && info.samplerate > 0 ? nullptr : "it contains no sound";
}

int64_t SoundReader::Read(std::span<int16_t> room) {
    const size_t wanted = room.size() / 2;
    if (info.channels == 2) return std::max<int64_t>(sf_readf_short(file, room.data(), sf_count_t(wanted)), 0);
    // Reads mono into the back half, then spreads it from the front without overwriting unread
    // samples. With room for 8, the samples lie at 4 to 7, and the one at 5 goes to 2 and 3.
    const std::span<int16_t> single = room.subspan(room.size() - wanted);
    const int64_t count = std::max<int64_t>(sf_readf_short(file, single.data(), sf_count_t(wanted)), 0);
    for (size_t i = 0; i < size_t(count); ++i) room[2 * i] = room[2 * i + 1] = single[i];
    return count;
}

void SoundReader::Seek(int64_t frame) { sf_seek(file, frame, SEEK_SET); }

}  // namespace engine
