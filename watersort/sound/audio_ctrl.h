#pragma once
#include "common/widgets/single_class.h"
#include "engine/core/args.h"
#include "watersort/watersort.h"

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
};

/// Plays them, and knows those that don't end by themselves.
class AudioCtrl : public SingleClass<AudioCtrl> {
public:
    AudioCtrl();

    /// Gives the number under which it can be stopped.
    static int PlayAudio(AudioDefine sound);
    static void StopAudio(int playing);

    /// The music behind home and levels. It plays on if it does already.
    static void PlayBgAudio();
    static void CloseBgAudio();

    /// Pours that are meant to be heard.
    static const std::vector<int>& PouringSounds() { return Instance().curPlayAudioID_Loop; }

    /// A tick in the hand.
    static void PlayVibrative();

private:
    /// What pours holds still while the game does.
    void OnGamePause(const Args* args);

    std::vector<int> curPlayAudioID_Loop;
    int bgMusicAudioID = -1;
};

}  // namespace watersort
