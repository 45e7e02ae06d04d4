#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// Sounds of the sorting game. The values are ids in AudioConfig.
enum class Sound {
    Music = 1,
    Garden = 2,
    DoorOpen = 2001,
    DoorShut = 2002,
    TakeOut = 2003,  ///< played when a compartment opens
    PutIn = 2004,    ///< played when a compartment closes
    Done = 2007,     ///< played when the result of a level is shown
    Coins = 2008,
    Click = 2009,
    SlidingShut = 2010,
    SlidingOpen = 2011,
    Refused = 2012,
    Petals = 2015,  ///< played when petals rise in front of the completed closet
};

struct AudioHelp {
    /// Makes every UI button play a click when it is pressed. Baskets and compartments play their own sounds.
    static void ListenToButtons();

    static void Play(Sound sound);
    static void PlayClickAudio() { Play(Sound::Click); }

    /// Plays a note for a thing put into a compartment. `number` counts these things from 0: the notes rise up to the
    /// eighth, fall again, and repeat.
    static void PlayFangzhiAudio(int number);
    /// Plays a random sound for a thing that is back in its basket, never the same one twice in a row.
    static void PlayNaqiAudio();
    /// Plays a note for a completed row of things. `number` counts the rows from 0: the first five notes rise, then the
    /// highest two alternate.
    static void PlayRowAudio(int number);
    /// Plays a note when the player passes a rival in the ranking. `way` is the progress of the climb from 0 to 1; the
    /// higher it is, the higher the note.
    static void PlayPassedAudio(float way);
};

}  // namespace sorting
