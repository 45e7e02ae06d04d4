#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "parking/parking.h"

namespace parking {

/// By their numbers in the table.
enum class Sound {
    Coin = 1003,
    YardEmpty = 1009,
    Button = 1010,
    HopAside = 1012,
    YardMusic = 2001,
    VillageMusic = 2002,
    Open = 3002,
    Bought = 3003,
    Close = 3004,
    Coins = 3005,
    Tip = 3006,
    CoinLanded = 3007,
};
/// These sound different for small, larger and long cars.
enum class CarSound { Bumper = 1004, Toot = 1006, Drive = 1007, SetOff = 1011 };

class Sounds : public SingleClass<Sounds> {
public:
    /// Every button is heard.
    static void ListenToButtons();

    /// Gives the number under which it can be stopped.
    static int Play(Sound sound);
    static int Play(CarSound sound, int carSize);
    static void Stop(int playing);
    static void SetPaused(int playing, bool paused);
    /// In place of the piece before, which fades away.
    static void PlayMusic(Sound music);
    /// The bell at the gate climbs with each car, and down again; the last eight climb up to the win. `left`: cars that
    /// have yet to come to the gate.
    static void RingGate(int left);
    /// From its lowest one again.
    static void LowerBell() { Instance().bell = 0; }

    /// A tick in the hand; 2 is a stronger one.
    static void Vibrate(int level = 1);

private:
    void OnButton(const Args* args) { Play(Sound::Button); }
    int bell = 0;
};

}  // namespace parking
