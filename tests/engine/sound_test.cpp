/*
 * Plays generated hums through the mixer and checks the position, life and loudness of their
 * voices. Most tests need no output: the fixture holds the clock, and Wait() moves it on and steps
 * the mixer, so half a minute of sound takes no real waiting. Tests with an output set
 * Mixer::isHeard and the SDL variables before they first use the mixer.
 */
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/platform/temporary_folder.h"
#include "engine/sound/mixer.h"
#include "engine/sound/sound_device.h"
#include "tests/no_threads.h"

#include <gtest/gtest.h>

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <thread>

using namespace engine;

namespace {

constexpr int rate = 8000, loudest = 9000;

/// Returns a sound file with a hum, as the content could have it.
std::string HumFile(float seconds) {
    const auto count = uint32_t(seconds * rate);
    std::string file;
    // Appends the name without its closing zero, then each number in as many bytes as asked for,
    // lowest byte first: 8000 in 4 bytes becomes 40 1F 00 00.
    const auto put = [&](const char* name, std::initializer_list<std::pair<uint32_t, int>> numbers) {
        file += name;
        for (const auto& [number, bytes] : numbers)
            for (int i = 0; i < bytes; ++i) file += char(number >> 8 * i);
    };
    // The size leaves out the first 8 bytes: 36 bytes of header follow them, then 2 bytes per
    // sample. Half a second has 4000 samples, so it is 8036.
    put("RIFF", {{36 + count * 2, 4}});
    put("WAVEfmt ", {{16, 4}, {1, 2}, {1, 2}, {rate, 4}, {rate * 2, 4}, {2, 2}, {16, 2}});
    put("data", {{count * 2, 4}});
    // A negative sample keeps its two's complement in the lower two bytes, so -1 is written as FF
    // FF.
    for (uint32_t i = 0; i < count; ++i) put("", {{uint32_t(int(loudest * std::sin(float(i) * .2f))), 2}});
    return file;
}

class Sound : public testing::Test {
protected:
    void SetUp() override {
        Mixer::isHeard = false;
        Clock::Set(0);
    }
    void TearDown() override { Clock::Release(); }
    // Goes in whole frames of 1/60 s, so Wait(.1) makes 6 steps. Without rounding, a product just
    // below a whole number would lose a frame. The clock moves first, so that each step sees the
    // new time.
    static void Wait(double seconds) {
        for (int i = 0, count = int(std::round(seconds * 60)); i < count; ++i) {
            Clock::Advance(1. / 60);
            Mixer::Instance().Step();
        }
    }
    static SoundClipPtr Hum(float seconds) { return Mixer::Instance().Decode(HumFile(seconds), "hum"); }
    Session session;
};

TEST_F(Sound, PlaysForItsLengthWithoutADevice) {
    for (const float seconds : {.5f, 12.f}) {  // the first is decoded as a whole, the second while it plays
        const SoundClipPtr clip = Hum(seconds);
        EXPECT_FLOAT_EQ(clip->Seconds(), seconds);
        const Voice voice = Mixer::Instance().Play(clip, {.volume = 0});
        Wait(seconds - .1);
        EXPECT_TRUE(voice.IsPlaying()) << seconds;
        EXPECT_NEAR(voice.Position(), seconds - .1, .03);
        Wait(.2);
        EXPECT_FALSE(voice.IsAlive()) << seconds;
    }
}

TEST_F(Sound, IsAsLoudAsAskedFor) {
    const Voice voice = Mixer::Instance().Play(Hum(1), {.volume = .5f, .from = .6f});
    Wait(.1);
    // Half the volume of a peak of 9000 / 32768 makes .137, before the gain of the device.
    EXPECT_NEAR(Mixer::Instance().Loudness(), SoundDevice::gain * .5 * loudest / 32768, .01);
    EXPECT_NEAR(voice.Position(), .7, .01);
}

TEST_F(Sound, LoopsWithoutAGap) {
    for (const float seconds : {.5f, 9.3f}) {
        const Voice voice = Mixer::Instance().Play(Hum(seconds), {.loops = true, .fadeIn = .2f});
        Wait(30.2);
        // The 9.3 s sound starts again three times and stands at 30.2 - 27.9 = 2.3 s. One lost
        // frame at each start would add up to .05 s, more than the tolerance.
        EXPECT_NEAR(voice.Position(), std::fmod(30.2, seconds), .03) << "with a gap, the position would be lower";
        voice.Stop();
        EXPECT_FALSE(voice.IsAlive());
    }
}

TEST_F(Sound, PausesAndJumps) {
    for (const float seconds : {2.f, 20.f}) {
        const Voice voice = Mixer::Instance().Play(Hum(seconds));
        Wait(.4);
        voice.Pause();
        voice.Resume();
        Wait(.1);
        EXPECT_NEAR(voice.Position(), .5, .03) << "Resume() right after Pause() continues the sound";
        voice.Pause();
        EXPECT_FALSE(voice.IsPlaying());
        // Longer than both sounds, so a voice that went on during its pause would have ended.
        Wait(40);
        EXPECT_TRUE(voice.IsAlive());
        EXPECT_NEAR(voice.Position(), .5, .08) << "the sound fades out before it pauses";
        voice.SetPosition(seconds - .5f);
        voice.Resume();
        Wait(.2);
        EXPECT_NEAR(voice.Position(), seconds - .3f, .03);

        // Only .3 s of the sound are left here, so 5 s would end it if the mixer's pause did not
        // hold it. Afterwards .2 s leave it alive and another .2 s end it.
        Mixer::Instance().SetPaused(true);
        Wait(5);
        EXPECT_TRUE(voice.IsPlaying()) << "the mixer is paused, but the sound still counts as playing";
        Mixer::Instance().SetPaused(false);
        Wait(.2);
        EXPECT_TRUE(voice.IsAlive());
        Wait(.2);
        EXPECT_FALSE(voice.IsAlive());
    }
}

TEST_F(Sound, IsGivenToTheDeviceAtItsOwnPace) {
    Clock::Release();
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Mixer::isHeard = true;
    const auto rest = [] { std::this_thread::sleep_for(std::chrono::milliseconds(100)); };
    for (const float seconds : {5.f, 20.f}) {
        const Voice voice = Mixer::Instance().Play(Hum(seconds));
        const auto goesOn = [&, from = voice.Position()] {
            for (int i = 0; i < 50 && voice.Position() <= from; ++i) rest();
            return voice.Position() > from;
        };
        EXPECT_TRUE(goesOn());
        Mixer::Instance().SetPaused(true);
        // The first rest lets the pause take hold; only then must the position stay exactly equal.
        rest();
        const float place = voice.Position();
        rest();
        EXPECT_EQ(voice.Position(), place);
        Mixer::Instance().SetPaused(false);
        rest();
        EXPECT_TRUE(goesOn());
    }
}

TEST_F(Sound, PausesAlsoWithoutAThreadForIt) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Mixer::isHeard = true;
    const Voice voice = Mixer::Instance().Play(Hum(20));
    const NoThreads busy;
    for (const bool isPaused : {true, false, true, false}) Mixer::Instance().SetPaused(isPaused);
    EXPECT_TRUE(voice.IsPlaying());
    unsetenv("SDL_AUDIODRIVER");
}

TEST_F(Sound, ManyAtOnceAndHandlesThatOutliveThem) {
    const SoundClipPtr clip = Hum(.2f);
    std::vector<Voice> voices;
    for (int i = 0; i < 100; ++i) voices.push_back(Mixer::Instance().Play(clip));
    Wait(.1);
    for (const Voice& voice : voices) EXPECT_TRUE(voice.IsPlaying());
    // Now .3 s have passed for clips of .2 s, so all hundred voices are over before the next one
    // starts.
    Wait(.2);
    const Voice next = Mixer::Instance().Play(clip);
    for (const Voice& voice : voices) voice.Stop();
    EXPECT_TRUE(next.IsPlaying()) << "an old handle must not stop the sound that reuses its place";
}

TEST_F(Sound, DamagedFilesAreNamedAndSilent) {
    ConsoleRecord record;
    const SoundClipPtr broken = Mixer::Instance().Decode("RIFFnonsense", "effects/broken");
    EXPECT_EQ(record.Count("effects/broken", Severity::Error), 1);
    // A missing file gives a clip of length 0 and not null, and the second request repeats no
    // error.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(Mixer::Instance().Load("effects/none")->Seconds(), 0);
    EXPECT_EQ(record.Count("effects/none", Severity::Error), 1);
    EXPECT_FALSE(Mixer::Instance().Play(broken).IsAlive());
    EXPECT_FALSE(Mixer::Instance().Play(nullptr).IsAlive());

    const std::string whole = HumFile(10);
    // The header still promises 10 s, but half the file holds only about 5 s of samples: the voice
    // plays at 4 s and is over at 6 s.
    const Voice cutOff = Mixer::Instance().Play(Mixer::Instance().Decode(whole.substr(0, whole.size() / 2), "cut off"));
    Wait(4);
    EXPECT_TRUE(cutOff.IsPlaying());
    Wait(2);
    EXPECT_FALSE(cutOff.IsAlive());
}

TEST_F(Sound, IsHeardOnceThereIsAnOutput) {
    setenv("SDL_AUDIODRIVER", "none yet", 1);
    Mixer::isHeard = true;
    const Voice voice = Mixer::Instance().Play(Hum(20));
    const auto rate = [] {
        ALCint rate = 0;
        alcGetIntegerv(alcGetContextsDevice(alcGetCurrentContext()), ALC_FREQUENCY, 1, &rate);
        return rate;
    };
    const int before = rate();
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    for (int i = 0; i < 500 && rate() == before; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        Wait(.1);
    }
    EXPECT_EQ(rate(), 48000) << "the new device is opened at the full sample rate";
    EXPECT_TRUE(voice.IsPlaying());
    unsetenv("SDL_AUDIODRIVER");
}

/// The output is a file here. One that accepts nothing behaves like a sound server that has gone.
TEST_F(Sound, ComesBackWithItsOutput) {
    const TemporaryFolder folder;
    const std::string heard = folder.path + "/heard";
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", "/dev/full", 1);
    Mixer::isHeard = true;
    // The mixer is first used while the variable still names /dev/full, where every write fails.
    // The path set afterwards counts only for an output that is opened anew.
    Mixer::Instance();
    setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
    const auto length = [&] {
        std::error_code error;
        const uintmax_t size = std::filesystem::file_size(heard, error);
        return error ? 0 : size;
    };
    const auto rest = [] { std::this_thread::sleep_for(std::chrono::milliseconds(10)); };
    const auto isHeard = [&] {
        // An output that stayed open would go on writing to the removed file, and the length would
        // stay 0. So a length above 0 shows that the file was opened anew.
        std::filesystem::remove(heard);
        for (int i = 0; i < 500 && length() == 0; ++i) {
            rest();
            Wait(.1);
        }
        return length() > 0;
    };
    EXPECT_TRUE(isHeard());

    Mixer::Instance().SetPaused(true);
    // Counts equal lengths in a row; any growth starts the count again. 20 rounds make .2 s
    // without a new byte.
    int still = 0;
    for (int i = 0; i < 500 && still < 20; ++i) {
        const uintmax_t before = length();
        rest();
        still = length() == before ? still + 1 : 0;
    }
    EXPECT_EQ(still, 20) << "during a long pause the output stops";
    Mixer::Instance().SetPaused(false);
    EXPECT_TRUE(isHeard());
    for (const char* name : {"SDL_AUDIODRIVER", "SDL_DISKAUDIOFILE"}) unsetenv(name);
}

}  // namespace
