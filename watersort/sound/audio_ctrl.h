#pragma once
#include "watersort/watersort.h"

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

struct AudioCtrl {
    /// Gives the number under which it can be stopped.
    static int PlayAudio(AudioDefine sound);
    static void StopAudio(int playing);
    /// What pours holds still while the game does.
    static void PausePouring(bool isPaused);
    /// A tick in the hand.
    static void PlayVibrative();
};

}  // namespace watersort
