#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// The condition that starts a guide: a level, or a value given by the caller.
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

/// A step of a guide.
struct GuideConfig {
    int GuideID = 0;
    int GuideStep = 0;
    GuideStart GuideStartType = GuideStart::Level;
    int GuideStartParam = 0;
    GuideTarget GuideTargetType = GuideTarget::Cup;
    int GuideTargetParam = 0;
    int IsForceGuide = 0;  ///< 1: nothing else can be tapped

    int UniqueID() const { return GuideID; }
};
DESCRIBE(GuideConfig, GuideID, GuideStep, GuideStartType, GuideStartParam, GuideTargetType, GuideTargetParam,
         IsForceGuide)

/// A small board that plays by itself, to show how something is done.
struct AnimaGuideConfig {
    int GuideID = 0;
    std::vector<std::string> cupDatas;
    int waterNum = 0;  ///< units that a tube holds
    std::vector<int> cupLines;
    std::vector<std::string> stepDatas;
    int animGapT = 0;  ///< ms between two steps

    int UniqueID() const { return GuideID; }
};
DESCRIBE(AnimaGuideConfig, GuideID, cupDatas, waterNum, cupLines, stepDatas, animGapT)

}  // namespace watersort
