#pragma once
#include "watersort/base/switches/online_value.h"
#include "watersort/player/levels/level_model_type.h"

#include <optional>
#include <string>

namespace watersort {

/// What the rules of interstitials look at.
struct InsertFacts {
    LevelModelType mode = LevelModelType::None;
    int level = 1, maxLevel = 1;  ///< the one played, the highest reached
    int stepsLeft = 0;
    int pours = 0;  ///< made in this level without the help of hints
};

/// A value that changes twice on the player's way; behind both boundaries it is 0.
struct InsertGaps {
    struct Band {
        int endLevel = 0;  ///< the first level that isn't in it
        int value = 0;
    };
    Band first, second;

    /// In whichever order their ends come. Of equal ones the first counts.
    InsertGaps(Band a, Band b) : first(a.endLevel <= b.endLevel ? a : b), second(a.endLevel <= b.endLevel ? b : a) {}
    int At(int level) const {
        return level < first.endLevel ? first.value : level < second.endLevel ? second.value : 0;
    }
};

// Each kind of interstitial is tuned by one online parameter, whose name is also that of its place. What can't be read
// leaves its kind closed.

/// Between two tubes, when some time has passed.
struct TimedInsert {
    std::string key;
    bool isOpen = false;
    float seconds = 0;

    TimedInsert() = default;
    explicit TimedInsert(const OnlineValue& value);
    /// `sinceLast` is -1 when there was none yet.
    bool IsDue(const InsertFacts& facts, int firstLevel, float sinceLast) const;
};

/// At the end of a level. The same parameter tells the levels of the banner and of the request to rate the application.
struct LevelEndInsert {
    std::string key;
    bool isOpen = false;         ///< its levels hold, and not those of the settings
    bool isOpenRestart = false;  ///< also when a level is started anew
    int evaluateShowLevel = 0, insertADShowLevel = 0, bannerShowLevel = 0;
    std::optional<InsertGaps> gaps;  ///< in level ends

    LevelEndInsert() = default;
    /// A value that is no number keeps its default.
    explicit LevelEndInsert(const OnlineValue& value);
    /// `endsSince` counts the level ends since the last one; -1 when there was none yet.
    bool IsDue(int maxLevel, int endsSince) const;
};

/// When so many tubes of a level are completed; it comes with a gift.
struct CompletedTubesInsert {
    std::string key;
    bool isOpen = false;
    int tubes = 0;
    int firstLevel = 0;
    std::optional<InsertGaps> gaps;  ///< in level starts

    CompletedTubesInsert() = default;
    explicit CompletedTubesInsert(const OnlineValue& value);
    bool IsDue(const InsertFacts& facts, int startsSince) const;
};

/// After so many pours.
struct StepsInsert {
    std::string key;
    bool isOpen = false;
    int leastStepsLeft = 0;  ///< with so many or fewer it leaves the player alone
    int firstLevel = 0;
    std::optional<InsertGaps> gaps;  ///< in pours
    int laterPours = 0;              ///< behind both boundaries

    StepsInsert() = default;
    explicit StepsInsert(const OnlineValue& value);
    int PoursAt(int maxLevel) const;
    bool IsDue(const InsertFacts& facts) const;
};

/// In an endless run without a clock, every so many completed tubes.
struct EndlessInsert {
    std::string key;
    bool isOpen = false;
    int first = 0, every = 0;

    EndlessInsert() = default;
    explicit EndlessInsert(const OnlineValue& value);
    bool IsDue(int tubesInRun, int tubesSince) const { return isOpen && tubesInRun >= first && tubesSince >= every; }
};

}  // namespace watersort
