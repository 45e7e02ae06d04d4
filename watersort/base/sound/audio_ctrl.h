#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/random.h"
#include "watersort/watersort.h"

#include <map>
#include <vector>

namespace watersort {

/// The sounds that code asks for, by their numbers in the table.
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
    coinsSound = 1108,  ///< they land, one after the other
    presentSound = 1109,
    propSound = 1110,
    popUpSound = 1111,
    popUpGoneSound = 1112,
    unlockSound = 1113,
    wheelSound = 1114,  ///< one peg passes
};

/// Plays them, and knows those that don't end by themselves. Every button is heard, and pop-ups when they come and go;
/// what else is touched says so itself.
class AudioCtrl : public SingleClass<AudioCtrl> {
public:
    AudioCtrl();

    /// Begins so many seconds into the sound. Gives the number under which it can be stopped.
    static int PlayAudio(AudioDefine sound, float from = 0);
    /// Gives how far it has come.
    static float StopAudio(int playing);
    /// A tube is complete: the higher, from 0 to 1, the more there are.
    static void PlayTubeDone(float height);

    /// The music behind home and levels. It goes on where it was closed.
    static void PlayBgAudio();
    static void CloseBgAudio();

    /// Pours that are meant to be heard.
    static const std::vector<int>& PouringSounds() { return Instance().curPlayAudioID_Loop; }

    /// A tick in the hand.
    static void PlayVibrative();

private:
    /// What is heard all the time has forms: any but the last one.
    int NextForm(AudioDefine sound);
    /// What pours holds still while the game does.
    void OnGamePause(const Args* args);
    void OnButton(const Args* button);
    void OnScreenOpened(const Args* screen);
    void OnScreenClosed(const Args* screen);

    std::vector<int> curPlayAudioID_Loop;
    std::map<AudioDefine, int> lastForms;
    Random chance{1};  ///< its own: what is heard changes nothing that is dealt
    int bgMusicAudioID = -1;
    float musicPlace = 0;
};

}  // namespace watersort
