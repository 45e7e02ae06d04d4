#pragma once
#include "parking/parking.h"
#include "sdk/report/events.h"

#include <optional>
#include <string>
#include <string_view>

namespace parking {

/// Sends the events of this game to the statistics.
class GameReports {
public:
    enum class Mode { Level = 1, Challenge, HardChallenge, Village = 5 };
    static void StartMode(Mode mode);

    // ---- the current level

    /// Reports that a level has started. `note` marks special cases, such as "firststart" here and "firstover" in
    /// GameFail.
    static void GameStart(int level, std::string_view note = "");
    static void GameFail(int level, std::string_view reason = "", std::string_view note = "");
    static void GameComplete(int level);
    /// Reports the progress in a level. Does nothing while no level is being played.
    static void GameProgress(int level, int progress);
    static void GameSkip(int level);
    static void GameRelive(int level);
    /// Reports that the player has left the level, for example for the village or a challenge.
    static void GameQuit();

    // ---- items and skins

    static constexpr int goldId = 1, goldKind = 1, strengthId = 3, strengthKind = 3, skinKind = 2;
    static void ItemGet(int id, int kind, int count, int total, std::string_view reason);
    static void ItemCost(int id, int kind, int count, int total, std::string_view reason);
    static void SkinGet(int skin, int skinType);
    static void SkinUse(int skin, int skinType);
    static void SkinTrial(int skin, int place);

    // ---- tasks and gifts

    /// The player's progress before and after the event.
    struct Steps {
        std::optional<int> before, now;
    };
    /// Reports an event of a task or daily gift. `event` is one of events::activity_..., `id` the number of the task or
    /// the day of the gift, and `more` any further detail.
    static void Activity(const EventSchema& event, std::string_view name, std::string_view id, Steps steps = {},
                         std::string_view more = "");
    static void Unlock(int id, int kind);

    // ---- events with their own names, mostly followed by a number

    static void Event(std::string name);
    static void Event(std::string name, int number) { Event(std::move(name) + std::to_string(number)); }
    /// Reports an event once per player, together with the day on which it happened.
    static void FirstTime(std::string_view name, int number);
    /// Reports an event, named `name` followed by `number`, only the first time it happens to the player.
    static void Once(std::string_view name, int number);
};

}  // namespace parking
