/*
 * Plays short sounds from a small table and checks when they begin and end. The fixture loads the
 * table and binds a listener that writes "+" for a start and "-" for an end. A test then requests
 * sounds, lets time pass with Run and reads the signs with Heard, which also clears them. The
 * times given to Run fit the lengths of the sounds, so other lengths can break the expectations.
 */
#include "engine/content/content.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/global_data.h"
#include "framework/sound/scene_audio_manager.h"
#include "framework/sound/ui_audio_manager.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

// Missing is left out of the table below, so that a test can ask for a sound that does not exist.
enum Id { Glass = 1, Pour, Dusk, Knock, SlowPour, Passing, Missing };

class Sound : public GameTest {
protected:
    Sound() {
        Content::Instance().Enter("watersort");
        Mixer::isHeard = false;
        UserDataPrefs::OnInit();
        AudioManager::Instance().InitAudioManager({
            {.id = Glass, .VoiceType = 2, .Atype = 1, .Ptype = 1, .ResPath = "sound/tube_down"},  // lasts 1/3 s
            {.id = Pour, .VoiceType = 2, .Atype = 1, .Ptype = 2, .ResPath = "sound/pour_1"},      // loops after 1.8 s
            {.id = Dusk, .VoiceType = 1, .Atype = 1, .Ptype = 2, .ResPath = "sound/dusk"},        // music
            {.id = Knock, .VoiceType = 2, .Atype = 1, .Ptype = 1, .ResPath = "sound/last_seconds"},  // lasts 1/5 s
            {.id = SlowPour, .VoiceType = 2, .Atype = 1, .Ptype = 3, .ResPath = "sound/pour_1"},     // fades
            {.id = Passing, .VoiceType = 2, .Atype = 2, .Ptype = 2, .ResPath = "sound/pour_1"},
        });
        MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayStart, Bind<&Listener::Began>(&listener));
        MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayEnd, Bind<&Listener::Ended>(&listener));
    }
    // Frames and mixer go forward in turn, at 60 steps a second. The count is rounded: .03 s gives
    // 1.8 and thus 2 frames, .1 s gives 6.
    static void Run(double seconds) {
        for (int i = 0, count = int(std::lround(seconds * 60)); i < count; ++i) {
            RunFrames();
            Mixer::Instance().Step();
        }
    }
    /// Returns "+" for each sound that has begun since the last call, and "-" for each that has ended.
    std::string Heard() { return std::exchange(listener.heard, ""); }

    struct Listener : Tracked {
        std::string heard;
        void Began(const Args*) { heard += "+"; }
        void Ended(const Args*) { heard += "-"; }
    } listener;
    UIAudioManager& sounds = UIAudioManager::Instance();
};

TEST_F(Sound, PlaysToItsEndOrUntilItIsStopped) {
    sounds.Play(Glass);
    const int pouring = sounds.Play(Pour, 1.4f);
    EXPECT_EQ(Heard(), "++");
    Run(.6);
    EXPECT_EQ(Heard(), "-");
    Run(5);
    EXPECT_EQ(Heard(), "") << "a loop must keep playing";
    // The loop started at 1.4 s and ran for .6 + 5 s, so it stands at 7.0 - 3 * 1.8 = 1.6 s.
    EXPECT_NEAR(sounds.StopParallelAudioByGUID(pouring), std::fmod(1.4 + 5.6, 1.8), .03)
        << "stopping returns the position in the loop";
    Run(.1);
    EXPECT_EQ(Heard(), "-");

    sounds.StopParallelAudioByGUID(sounds.Play(Pour));
    Run(1);
    EXPECT_EQ(Heard(), "+-") << "a sound that is stopped right after its start must end";

    const int known = sounds.Play(Pour);
    for (const int id : {Pour, Dusk, Glass}) sounds.Play(id);
    sounds.StopParallelLoops({known});
    // Six frames are too short for Glass to end by itself, so the single "-" must come from the
    // second Pour.
    Run(.1);
    EXPECT_EQ(Heard(), "++++-") << "only the other loop must stop, not the music or single sounds";
}

TEST_F(Sound, OneHoldsStillWhileOthersGoOn) {
    const int held = sounds.Play(Glass);
    sounds.PauseParallelAudioByGUID(held, true);
    sounds.Play(Knock);
    Run(1);
    EXPECT_EQ(Heard(), "++-");
    sounds.PauseParallelAudioByGUID(held, false);
    Run(1);
    EXPECT_EQ(Heard(), "-");
}

TEST_F(Sound, AMutedSoundPlaysOn) {
    auto& node = AudioManager::Instance().CreateNode<AudioParallel>();
    const int pouring = node.Play(Pour);
    for (const bool isMuted : {false, true, false}) {
        node.Find(pouring)->Mute(isMuted);
        // The volume is set after muting because a new volume must not make a muted sound heard
        // again.
        AudioManager::SetGameVolume(.8f);
        Run(.2);
        EXPECT_EQ(Mixer::Instance().Loudness() == 0, isMuted);
        EXPECT_TRUE(node.Find(pouring)->IsPlaying());
    }
    node.Find(pouring)->Pause(true);
    EXPECT_FALSE(node.Find(pouring)->IsPlaying());
    node.StopByGUID(pouring);
    Run(.1);
    EXPECT_FALSE(node.Find(pouring));
}

TEST_F(Sound, TheSameSoundDoesNotEchoItself) {
    EXPECT_NE(sounds.Play(Knock), 0);
    // Two frames after its start, Knock is refused with 0; after two more it is accepted. Glass in
    // between is not held back, as the limit applies to each sound by itself.
    Run(.03);
    EXPECT_EQ(sounds.Play(Knock), 0);
    EXPECT_NE(sounds.Play(Glass), 0);
    Run(.03);
    EXPECT_NE(sounds.Play(Knock), 0);
    EXPECT_NE(sounds.Play(Pour), sounds.Play(Pour)) << "each loop must have its own id";
}

TEST_F(Sound, ASequencePlaysOneAfterTheOther) {
    sounds.Play(AudioCompositeType::Sequence, {Knock, Missing, Pour, Knock});
    // Knock lasts until .2 s, Missing is skipped with an error, Pour lasts until 2.0 s and the
    // last Knock until 2.2 s. The checks at .1, .3, 2.1 and 2.4 s lie between these moments.
    Run(.1);
    EXPECT_EQ(Heard(), "+");
    Run(.2);
    EXPECT_EQ(Heard(), "-+");
    EXPECT_EQ(log.Count("there is no sound", Severity::Error), 1);
    Run(1.8);
    EXPECT_EQ(Heard(), "-+") << "loops are played only once here";
    Run(.3);
    EXPECT_EQ(Heard(), "-");
}

TEST_F(Sound, GoesOnAlthoughAListenerFails) {
    struct Clumsy : Tracked {
        void Hear(const Args*) { throw std::runtime_error("deaf"); }
    } clumsy;
    for (const std::string_view event : {GlobalEventType::AudioPlayStart, GlobalEventType::AudioPlayEnd})
        MsgDispatcher::AddEventListener(event, Bind<&Clumsy::Hear>(&clumsy));
    sounds.Play(AudioCompositeType::Sequence, {Knock, Glass, Knock});
    Run(2);
    EXPECT_EQ(Heard(), "+-+-+-");
}

TEST_F(Sound, ASingleSoundFadesBeforeTheNextOne) {
    sounds.Play(AudioCompositeType::Single, {SlowPour});
    Run(.5);
    sounds.Play(AudioCompositeType::Single, {Glass});
    // Both requests come during the fade. Had Glass been queued rather than replaced, the last
    // check would also see the "+" of Knock.
    sounds.Play(AudioCompositeType::Single, {Knock});
    Run(.9);
    EXPECT_EQ(Heard(), "+") << "the first sound fades out for a second";
    Run(.2);
    EXPECT_EQ(Heard(), "-+");
    Run(.3);
    EXPECT_EQ(Heard(), "-") << "only the last requested sound must play";
}

TEST_F(Sound, KindsAreStoppedAndSetSeparately) {
    sounds.Play(Dusk);
    sounds.Play(Pour);
    sounds.StopParallelNode(VoiceType::Music);
    Run(.1);
    EXPECT_EQ(Heard(), "++-");

    AudioManager::SetGameVolume(0);
    AudioManager::SetMusicGameVolume(VoiceType::Music, .5f);
    UserDataPrefs::OnSave();
    EXPECT_EQ(GlobalData::MusicGameVolume.Get(), .5f);
    EXPECT_EQ(GlobalData::SoundGameVolume.Get(), 0);
}

TEST_F(Sound, IsQuieterFromAfar) {
    Object &ears = Object::Create("ears"), &car = Object::Create("car");
    AudioManager::Instance().MoveAudioListen(ears);
    const auto loudnessAt = [&](float distance) {
        car.transform.SetPosition({distance, 0, 0});
        float loudest = 0;
        // The loudest of 30 frames counts, since a single frame may fall on a quiet moment of the
        // sound.
        for (int i = 0; i < 30; ++i) {
            Run(1. / 60);
            loudest = std::max(loudest, Mixer::Instance().Loudness());
        }
        return loudest;
    };
    for (const int id : {Pour, Passing}) {
        SceneAudioManager::Instance().Play(car, {id});
        // Each call sets the distance itself, so it does not matter which of the two operands is
        // evaluated first.
        const float share = loudnessAt(30) / loudnessAt(1);
        // Pour and Passing use the same file and differ only in Atype: with 1 the distance must
        // not matter much, with 2 the share must drop below a fifth.
        EXPECT_EQ(share < .2f, id == Passing) << share;
        SceneAudioManager::Instance().StopAll();
        Run(.2);
    }
}

TEST_F(Sound, EndsWithItsObjectAndWithTheGame) {
    Object& car = Object::Create("car");
    SceneAudioManager::Instance().Play(car, {Pour});
    sounds.Play(Dusk);
    car.Destroy();
    Run(.1);
    EXPECT_EQ(Heard(), "++-");
    AudioManager::Instance().Destroy();
    EXPECT_EQ(sounds.Play(Glass), 0) << "without its table, no sound can be played";
}

}  // namespace
}  // namespace framework
