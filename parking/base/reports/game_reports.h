#pragma once
#include "parking/parking.h"
#include "sdk/report/events.h"

#include <optional>
#include <string>
#include <string_view>

namespace parking {

/// What the statistics hear of this game.
class GameReports {
public:
    enum class Mode { Level = 1, Challenge, HardChallenge, Village = 5 };
    static void StartMode(Mode mode);

    // ---- the level in play

    /// A note names a special one: "firststart". That of an end is "firstover".
    static void GameStart(int level, std::string_view note = "");
    static void GameFail(int level, std::string_view reason = "", std::string_view note = "");
    static void GameComplete(int level);
    /// So much of it is done. Not told while none is played.
    static void GameProgress(int level, int progress);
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

    /// How far the player had come in it, and has now.
    struct Steps {
        std::optional<int> before, now;
    };
    /// One of events::activity_..., with the number of the task or the day of the gift, and more about that.
    static void Activity(const EventSchema& event, std::string_view name, std::string_view id, Steps steps = {},
                         std::string_view more = "");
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
