#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/random.h"
#include "watersort/watersort.h"

#include <map>
#include <vector>

namespace watersort {

/// The sounds that are played by code, with their numbers in the table.
enum class AudioDefine {
    bgMusic = 1001,
    pushWaterMusic = 1002,  ///< plays until it is stopped
    btnSound = 1101,
    cupLayDownSound = 1102,
    cupTakeUpSound = 1103,
    comOneCupSound = 1104,
    passLevelSound = 1105,
    countDownSound = 1106,
    refusedSound = 1107,
    coinsSound = 1108,  ///< coins land one after the other
    presentSound = 1109,
    propSound = 1110,
    popUpSound = 1111,
    popUpGoneSound = 1112,
    unlockSound = 1113,
    wheelSound = 1114,  ///< a peg of the spinning wheel passes the pointer
};

/// Plays sounds, and keeps track of those that don't end by themselves. Buttons and pop-ups have their sounds
/// automatically; for everything else, call PlayAudio().
class AudioCtrl : public SingleClass<AudioCtrl> {
public:
    AudioCtrl();

    /// Plays a sound, starting `from` seconds into it. Returns the id with which it can be stopped.
    static int PlayAudio(AudioDefine sound, float from = 0);
    /// Stops a sound. Returns its position in seconds.
    static float StopAudio(int playing);
    /// Plays the sound of a completed tube. `height` is its pitch, from 0 for the first tube to 1 for the last.
    static void PlayTubeDone(float height);

    /// Plays the background music, starting where it was stopped.
    static void PlayBgAudio();
    static void CloseBgAudio();

    /// The ids of the pouring sounds that should be playing.
    static const std::vector<int>& PouringSounds() { return Instance().curPlayAudioID_Loop; }

    /// Lets the device vibrate briefly.
    static void PlayVibrative();

private:
    /// Returns the table number of the sound to play. Frequent sounds have several variants, of which it picks a random
    /// one, but never the same twice in a row.
    int NextForm(AudioDefine sound);
    /// Pauses and resumes the pouring sounds with the game.
    void OnGamePause(const Args* args);
    void OnButton(const Args* button);
    void OnScreenOpened(const Args* screen);
    void OnScreenClosed(const Args* screen);

    std::vector<int> curPlayAudioID_Loop;
    std::map<AudioDefine, int> lastForms;
    Random chance{1};  ///< separate random numbers, so that sounds don't influence the random choices in levels
    int bgMusicAudioID = -1;
    float musicPlace = 0;
};

}  // namespace watersort
