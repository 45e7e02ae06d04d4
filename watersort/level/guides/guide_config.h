#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// What starts a guide: a certain level, or a count such as the number of restarts or the seconds without a touch.
enum class GuideStart { Level, ConfigArgs };
constexpr NameTable<GuideStart, 2> NamesOf(GuideStart) {
    using enum GuideStart;
    return {{{Level, "Level"}, {ConfigArgs, "ConfigArgs"}}};
}

/// The target of a guide: a tube by its index, or a prop by its type.
enum class GuideTarget { Cup, Prop };
constexpr NameTable<GuideTarget, 2> NamesOf(GuideTarget) {
    using enum GuideTarget;
    return {{{Cup, "cup"}, {Prop, "prop"}}};
}

/// One step of a guide for new players: when it starts, and which tube or prop it points at.
struct GuideConfig {
    int GuideID = 0;
    int GuideStep = 0;
    GuideStart GuideStartType = GuideStart::Level;
    int GuideStartParam = 0;
    GuideTarget GuideTargetType = GuideTarget::Cup;
    int GuideTargetParam = 0;
    int IsForceGuide = 0;  ///< 1: only the target can be tapped; otherwise the step is just a hint

    int UniqueID() const { return GuideID; }
};
DESCRIBE(GuideConfig, GuideID, GuideStep, GuideStartType, GuideStartParam, GuideTargetType, GuideTargetParam,
         IsForceGuide)

/// A demonstration for DemoBoard: the tubes at its start, and the pours that it repeats.
struct AnimaGuideConfig {
    int GuideID = 0;
    std::vector<std::string> cupDatas;
    int waterNum = 0;  ///< capacity of each tube, in units of water
    std::vector<int> cupLines;
    std::vector<std::string> stepDatas;
    int animGapT = 0;  ///< ms between two steps

    int UniqueID() const { return GuideID; }
};
DESCRIBE(AnimaGuideConfig, GuideID, cupDatas, waterNum, cupLines, stepDatas, animGapT)

}  // namespace watersort
