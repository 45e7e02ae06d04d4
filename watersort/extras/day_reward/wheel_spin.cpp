/*
 * Plans a rotation as a chain of stages with constant acceleration and finds the angle at a given
 * time. The constructor adds the run-up, then a stage that reaches the final speed, then one that
 * ends at the goal. Each stage takes its first speed and angle from the one before, so they must
 * be added in order.
 */
#include "watersort/extras/day_reward/wheel_spin.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/extras/day_reward/wheel_config_tool.h"

#include <cmath>

namespace watersort {

namespace {
/// How a wheel speeds up.
struct RunUp {
    std::vector<SpedData> stages;
    float speed, seconds;  ///< the speed after all stages, and the time to reach it from the last one
};

RunUp UsualRunUp() {
    const SettingConfig& setting = Setting();
    RunUp runUp{{}, float(setting.wheelTempSped), ToSeconds(setting.wheelTempSpedT)};
    for (const std::string& stage : setting.wheelAddSpeValue) {  // "milliseconds_degrees"
        const std::vector<std::string_view> numbers = Split(stage, '_');
        // "1000_180" means 180 degrees in 1000 milliseconds. An entry without both parts is left
        // out; an unreadable time counts as 1 and an unreadable angle as 0.
        if (numbers.size() < 2) continue;
        const int milliseconds = ParseNumber<int>(numbers[0]).value_or(1);
        runUp.stages.push_back({ToSeconds(milliseconds), float(ParseNumber<int>(numbers[1]).value_or(0))});
    }
    return runUp;
}

RunUp CurRunUp() {
    const WheelConfigTool& tool = WheelConfigTool::Instance();
    if (!tool.isUseConfig) return UsualRunUp();
    return {tool.wheelAddSpeValue, float(tool.wheelTempSped), float(tool.wheelTempSpedT)};
}
}  // namespace

WheelSpin::WheelSpin(float start, float goal) : start(start) {
    const RunUp runUp = CurRunUp();
    float speed = 0;
    for (const SpedData& stage : runUp.stages) {
        // Follows from way = (start speed + end speed) / 2 * time: 180 degrees in 1 second from
        // rest end at 360 degrees per second.
        speed = 2 * stage.rotValue / stage.t - speed;
        Add(stage.t, speed);
    }
    Add(runUp.seconds, runUp.speed);

    constexpr float turn = 360, leastWay = 360;
    const float angle = AngleAt(Seconds());
    // The way becomes at least one full turn and less than two. From 900 to goal 270 fmod gives
    // -270, which grows to 90 and then 450; 1350 is again 270 on the wheel.
    float way = std::fmod(goal - angle, turn);
    while (way < leastWay) way += turn;
    if (runUp.speed > 0) {
        // Braking evenly to 0 covers half the speed times the time, so 450 degrees from a speed of
        // 540 take about 1.67 seconds.
        Add(2 * way / runUp.speed, 0);
    } else {
        constexpr float fromRest = 3;
        CLog::Warning("最后一段初速度==0！！！");
        Add(fromRest, 2 * way / fromRest);
    }
}

void WheelSpin::Add(float seconds, float endSpeed) {
    const Stage before = stages.empty() ? Stage{0, 0, 0, start} : stages.back();
    stages.push_back({seconds, before.endSpeed, endSpeed, before.startAngle + before.Way()});
}

float WheelSpin::Seconds() const {
    float all = 0;
    for (const Stage& stage : stages) all += stage.seconds;
    return all;
}

float WheelSpin::AngleAt(float seconds) const {
    for (const Stage& stage : stages) {
        // A stage of 0 seconds never passes this test, so the division below can't be by zero.
        if (seconds < stage.seconds) {
            const float speed = std::lerp(stage.startSpeed, stage.endSpeed, seconds / stage.seconds);
            return stage.startAngle + (stage.startSpeed + speed) / 2 * seconds;
        }
        seconds -= stage.seconds;
    }
    // After the end the wheel keeps its last angle. The constructor adds a stage before its first
    // call of AngleAt, so the list isn't empty.
    return stages.back().startAngle + stages.back().Way();
}

}  // namespace watersort
