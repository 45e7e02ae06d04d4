#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// The game's sounds by their numbers in the table.
enum class Sound {
    Music = 1,
    Garden = 2,
    DoorOpen = 2001,
    DoorShut = 2002,
    TakeOut = 2003,  ///< a drawer comes out
    PutIn = 2004,    ///< and goes home
    Done = 2007,     ///< everything in its place
    Coins = 2008,
    Click = 2009,
    SlidingShut = 2010,
    SlidingOpen = 2011,
    Refused = 2012,
    Petals = 2015,  ///< they rise before the tidy closet
};

struct AudioHelp {
    /// Every button is heard. What else is touched says so itself.
    static void ListenToButtons();

    static void Play(Sound sound);
    static void PlayClickAudio() { Play(Sound::Click); }

    /// A thing stands in its place: the notes climb, and go down again at the eighth. `number` counts from 0.
    static void PlayFangzhiAudio(int number);
    /// A thing lies in its basket again: any but the last one heard.
    static void PlayNaqiAudio();
    /// A row is full: the notes climb, then the highest two take turns. `number` counts from 0.
    static void PlayRowAudio(int number);
    /// A rival is left behind: the higher, from 0 to 1, the further the player has come.
    static void PlayPassedAudio(float way);
};

}  // namespace sorting
