#pragma once
#include "engine/core/ref.h"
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
    refusedSound = 1107,
    coinsSound = 1108,  ///< they land, one after the other
    propSound = 1110,
    popUpSound = 1111,
    popUpGoneSound = 1112,
    unlockSound = 1113,
};

struct AudioCtrl {
    /// Begins so many seconds into the sound. Gives the number under which it can be stopped.
    static int PlayAudio(AudioDefine sound, float from = 0);
    /// Gives how far it has come.
    static float StopAudio(int playing);
    /// Pop-ups are heard when they come and go, and what pours holds still while the game does.
    static void Accompany(Tracked& game);
    /// A tick in the hand.
    static void PlayVibrative();
};

}  // namespace watersort
