/*
 * Gets sounds from a separate program and turns them into the bytes for a pack. MakeSounds starts
 * that program and waits until it ends, so ReadSound has to come after it. ReadSound copies an
 * effect byte for byte, but decodes music with libsndfile and encodes it again into a Memory,
 * without a temporary file. A failed start or a file that can't be opened is thrown as a Fault.
 */
#include "tools/packer/sounds.h"

#include <fmt/format.h>
#include <sndfile.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <iterator>
#include <memory>

namespace packer {

namespace {
// libsndfile takes a quality from 0 to 1. A higher one gives larger files.
constexpr double musicQuality = 0.4;

/// A file in memory that the encoder writes.
struct Memory {
    std::string bytes;
    size_t at = 0;

    // The order is fixed by SF_VIRTUAL_IO: length, seek, read, write, tell. Reading returns 0
    // because the memory is only written.
    static SF_VIRTUAL_IO Calls() {
        return {[](void* data) { return sf_count_t(static_cast<Memory*>(data)->bytes.size()); },
                [](sf_count_t offset, int from, void* data) {
                    auto& memory = *static_cast<Memory*>(data);
                    const size_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? memory.at : memory.bytes.size();
                    return sf_count_t(memory.at = size_t(sf_count_t(start) + offset));
                },
                [](void*, sf_count_t, void*) { return sf_count_t(0); },
                [](const void* from, sf_count_t count, void* data) {
                    auto& memory = *static_cast<Memory*>(data);
                    // Grows but never shrinks, since the encoder may seek back: with 100 bytes,
                    // writing 20 at 90 gives 110, and writing 20 at 10 leaves 100.
                    memory.bytes.resize(std::max(memory.bytes.size(), memory.at + size_t(count)));
                    std::memcpy(&memory.bytes[memory.at], from, size_t(count));
                    memory.at += size_t(count);
                    return count;
                },
                [](void* data) { return sf_count_t(static_cast<Memory*>(data)->at); }};
    }
};

using Sound = std::unique_ptr<SNDFILE, decltype(&sf_close)>;

Fault NotMade(const std::string& file) {
    return {"sound/sounds.json", 1, fmt::format("{} is not made by synth, which also writes this list", file)};
}
}  // namespace

void MakeSounds(const std::string& contentFolder, const std::string& into) {
    std::string program = contentFolder + "/sound/synth", option = "--into", folder = into;
    char* const arguments[] = {program.data(), option.data(), folder.data(), nullptr};
    pid_t process;
    int status = 0;
    // A status other than 0 covers both an exit code and an end by a signal.
    if (posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0 ||
        waitpid(process, &status, 0) != process || status != 0)
        throw Fault("sound/synth", 1, "failed to generate the sounds");
}

std::string ReadSound(const std::string& file, bool isMusic) {
    if (!isMusic) {
        std::ifstream stream(file, std::ios::binary);
        if (!stream) throw NotMade(file);
        return std::string(std::istreambuf_iterator<char>(stream), {});
    }
    SF_INFO format{};
    const Sound from(sf_open(file.c_str(), SFM_READ, &format), &sf_close);
    if (!from) throw NotMade(file);
    Memory memory;
    SF_VIRTUAL_IO calls = Memory::Calls();
    SF_INFO packed{0, format.samplerate, format.channels, SF_FORMAT_OGG | SF_FORMAT_VORBIS, 0, 0};
    {
        // The block closes the encoder before the bytes are returned, because closing writes the
        // last Ogg pages into the memory.
        const Sound to(sf_open_virtual(&calls, SFM_WRITE, &packed, &memory), &sf_close);
        double quality = musicQuality;
        sf_command(to.get(), SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
        std::vector<float> samples(size_t(format.channels) * 4096);
        // Counts are in frames, not samples: 4096 frames of stereo fill 8192 floats. A count of 0
        // ends the loop.
        while (const sf_count_t count = sf_readf_float(from.get(), samples.data(), 4096))
            sf_writef_float(to.get(), samples.data(), count);
    }
    return std::move(memory.bytes);
}

}  // namespace packer
