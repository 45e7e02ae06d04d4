#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "parking/parking.h"

namespace parking {

/// The values are the numbers of the sounds in their table.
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
    /// Plays a sound for each clicked button.
    static void ListenToButtons();

    /// Returns the number by which the sound can be stopped.
    static int Play(Sound sound);
    static int Play(CarSound sound, int carSize);
    static void Stop(int playing);
    static void SetPaused(int playing, bool paused);
    /// Fades out the current music and starts another piece.
    static void PlayMusic(Sound music);
    /// Rings the bell at the gate. Its pitch rises and falls from car to car; for the last eight cars it only rises, up
    /// to the win. `left` is the number of cars that have yet to reach the gate.
    static void RingGate(int left);
    /// Starts the bell again from its lowest pitch.
    static void LowerBell() { Instance().bell = 0; }

    /// Vibrates for a moment. Level 2 is stronger.
    static void Vibrate(int level = 1);

private:
    void OnButton(const Args* args) { Play(Sound::Button); }
    int bell = 0;
};

}  // namespace parking
