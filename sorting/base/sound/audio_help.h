#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// The game's sounds by their numbers in the table.
enum class Sound {
    Music = 1,
    Garden = 2,
    DoorOpen = 2001,
    DoorShut = 2002,
    TakeOut = 2003,  ///< a compartment opens
    PutIn = 2004,    ///< a compartment closes
    Done = 2007,     ///< the result of a level is shown
    Coins = 2008,
    Click = 2009,
    SlidingShut = 2010,
    SlidingOpen = 2011,
    Refused = 2012,
    Petals = 2015,  ///< petals rise in front of the tidy closet
};

struct AudioHelp {
    /// Makes every button play a click. Other things that can be touched play their own sounds.
    static void ListenToButtons();

    static void Play(Sound sound);
    static void PlayClickAudio() { Play(Sound::Click); }

    /// Plays a note for a thing put away. The notes rise up to the eighth and then fall. `number` counts from 0.
    static void PlayFangzhiAudio(int number);
    /// Plays a random sound for a thing that is back in its basket, never the same one twice in a row.
    static void PlayNaqiAudio();
    /// Plays a note for a full row. The notes rise, and then the highest two alternate. `number` counts from 0.
    static void PlayRowAudio(int number);
    /// Plays a note for a rival who was passed. `way` is the share of the climb, from 0 to 1; the note rises with it.
    static void PlayPassedAudio(float way);
};

}  // namespace sorting
