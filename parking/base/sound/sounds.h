#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "parking/parking.h"

namespace parking {

/// Sounds and music of the game. Each value is the number of the sound in the sound table.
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
/// Sounds of cars. Each exists in a version for small, larger and long cars.
enum class CarSound { Bumper = 1004, Toot = 1006, Drive = 1007, SetOff = 1011 };

class Sounds : public SingleClass<Sounds> {
public:
    /// Makes every click on a button play a sound. Called once, when the game starts.
    static void ListenToButtons();

    /// Plays a sound and returns the number by which Stop and SetPaused find it.
    static int Play(Sound sound);
    static int Play(CarSound sound, int carSize);
    static void Stop(int playing);
    static void SetPaused(int playing, bool paused);
    /// Fades out the current music and starts another piece.
    static void PlayMusic(Sound music);
    /// Rings the bell when a car passes the gate. Its pitch rises and falls from car to car, but only rises for the
    /// last eight cars. `left` is the number of cars that have yet to pass the gate.
    static void RingGate(int left);
    /// Resets the bell at the gate to its lowest pitch.
    static void LowerBell() { Instance().bell = 0; }

    /// Vibrates the device for 0.1 s. Level 2 is stronger than level 1.
    static void Vibrate(int level = 1);

private:
    void OnButton(const Args* args) { Play(Sound::Button); }
    int bell = 0;
};

}  // namespace parking
