#pragma once
#include "parking/parking.h"

#include <string>
#include <string_view>

namespace parking {

/// What the statistics hear of this game.
class GameReports {
public:
    enum class Mode { Level = 1, Challenge, HardChallenge, Village = 5 };
    static void StartMode(Mode mode);

    // ---- the level in play

    static void GameStart(int level);
    static void GameFail(int level, std::string_view reason = "");
    static void GameComplete(int level);
    static void GameSkip(int level);
    static void GameRelive(int level);
    /// The player leaves it for something else.
    static void GameQuit();

    // ---- things

    static constexpr int goldId = 1, goldKind = 1, strengthId = 3, strengthKind = 3, skinKind = 2;
    static void ItemGet(int id, int kind, int count, int total, std::string_view reason);
    static void ItemCost(int id, int kind, int count, int total, std::string_view reason);
    static void SkinGet(int skin, int skinType);
    static void SkinUse(int skin, int skinType);
    static void SkinTrial(int skin, int place);

    // ---- tasks, gifts

    static void ActivityStart(std::string_view name, std::string_view id);
    static void ActivitySuccess(std::string_view name, std::string_view id);
    static void ActivityReward(std::string_view name, std::string_view id);
    static void Unlock(int id, int kind);

    // ---- events with a name of their own, and mostly a number behind it

    static void Event(std::string name);
    static void Event(std::string name, int number) { Event(std::move(name) + std::to_string(number)); }
    /// Only once for each player, with the day on which it was.
    static void FirstTime(std::string_view name, int number);
    /// Only once for each player.
    static void Once(std::string_view name, int number);
};

}  // namespace parking
