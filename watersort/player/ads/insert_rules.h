#pragma once
#include "watersort/base/switches/online_value.h"
#include "watersort/player/levels/level_model_type.h"

#include <optional>
#include <string>

namespace watersort {

/// The state of the game on which the rules of interstitials depend.
struct AdContext {
    LevelModelType mode = LevelModelType::None;
    int level = 1, maxLevel = 1;  ///< the current level of the path, and the highest that the player has reached
    int stepsLeft = 0;
    int pours = 0;  ///< pours without the help of hints, since the start of the level or the last ad for pours
};

/// A value that depends on the level: one value up to a certain level, another one up to a later level, and then 0.
struct LevelBands {
    struct Band {
        int endLevel = 0;  ///< the first level after the band
        int value = 0;
    };
    Band first, second;

    /// The bands can be in any order. If both end at the same level, the first one is used.
    LevelBands(Band a, Band b) : first(a.endLevel <= b.endLevel ? a : b), second(a.endLevel <= b.endLevel ? b : a) {}
    int At(int level) const {
        return level < first.endLevel ? first.value : level < second.endLevel ? second.value : 0;
    }
};

// Each kind of interstitial is configured by one online parameter, whose name is also that of the ad placement. If the
// parameter can't be read, this kind is switched off.

/// Rules for the interstitial after a completed tube, which is shown if the last one was long enough ago.
struct TimedInsert {
    std::string key;
    bool isOpen = false;
    float seconds = 0;

    TimedInsert() = default;
    explicit TimedInsert(const OnlineValue& value);
    /// Returns whether the ad should be shown. `sinceLast` is the number of seconds since the last one, or -1 if there
    /// was none yet.
    bool IsDue(const AdContext& context, int firstLevel, float sinceLast) const;
};

/// Rules for the interstitial at the end of a level. The same online parameter also contains the levels for the banner
/// and for the request to rate the application.
struct LevelEndInsert {
    std::string key;
    bool isOpen = false;         ///< the levels below replace those of the settings
    bool isOpenRestart = false;  ///< the ad is also shown when a level is restarted
    int evaluateShowLevel = 0, insertADShowLevel = 0, bannerShowLevel = 0;
    std::optional<LevelBands> gaps;  ///< number of level ends from one ad to the next

    LevelEndInsert() = default;
    /// Reads the rules from an online parameter. Parts of it that are not numbers keep their defaults.
    explicit LevelEndInsert(const OnlineValue& value);
    /// Returns whether the ad should be shown. `endsSince` is the number of level ends since the last one, or -1 if
    /// there was none yet.
    bool IsDue(int maxLevel, int endsSince) const;
};

/// Rules for the interstitial that comes with a gift when the player has completed a certain number of tubes.
struct CompletedTubesInsert {
    std::string key;
    bool isOpen = false;
    int tubes = 0;
    int firstLevel = 0;
    std::optional<LevelBands> gaps;  ///< number of level starts between two ads

    CompletedTubesInsert() = default;
    explicit CompletedTubesInsert(const OnlineValue& value);
    bool IsDue(const AdContext& context, int startsSince) const;
};

/// Rules for the interstitial after a certain number of pours.
struct StepsInsert {
    std::string key;
    bool isOpen = false;
    int leastStepsLeft = 0;  ///< no ad is shown if only this many pours remain, or fewer
    int firstLevel = 0;
    std::optional<LevelBands> gaps;  ///< number of pours before an ad
    int laterPours = 0;              ///< number of pours before an ad on later levels, for which `gaps` has no value

    StepsInsert() = default;
    explicit StepsInsert(const OnlineValue& value);
    int PoursAt(int maxLevel) const;
    bool IsDue(const AdContext& context) const;
};

/// Rules for the interstitial after a certain number of completed tubes in endless runs without a clock.
struct EndlessInsert {
    std::string key;
    bool isOpen = false;
    int first = 0, every = 0;

    EndlessInsert() = default;
    explicit EndlessInsert(const OnlineValue& value);
    bool IsDue(int tubesInRun, int tubesSince) const { return isOpen && tubesInRun >= first && tubesSince >= every; }
};

}  // namespace watersort
