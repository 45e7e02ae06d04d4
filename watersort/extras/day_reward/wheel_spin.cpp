#include "watersort/extras/day_reward/wheel_spin.h"

#include "engine/core/strings.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"

#include <cmath>

namespace watersort {

WheelSpin::WheelSpin(float start, float goal) : start(start) {
    float speed = 0;
    for (const std::string& stage : Setting().wheelAddSpeValue) {  // "milliseconds_degrees"
        const std::vector<std::string_view> numbers = Split(stage, '_');
        if (numbers.size() < 2) continue;
        const float seconds = float(ParseNumber<int>(numbers[0]).value_or(1)) / 1000;
        speed = 2 * float(ParseNumber<int>(numbers[1]).value_or(0)) / seconds - speed;
        Add(seconds, speed);
    }
    const float running = float(Setting().wheelTempSped);
    Add(ToSeconds(Setting().wheelTempSpedT), running);

    constexpr float turn = 360, leastWay = 360;
    const float angle = AngleAt(Seconds());
    float way = std::fmod(goal - angle, turn);
    while (way < leastWay) way += turn;
    Add(2 * way / running, 0);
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
        if (seconds < stage.seconds) {
            const float speed = std::lerp(stage.startSpeed, stage.endSpeed, seconds / stage.seconds);
            return stage.startAngle + (stage.startSpeed + speed) / 2 * seconds;
        }
        seconds -= stage.seconds;
    }
    return stages.back().startAngle + stages.back().Way();
}

}  // namespace watersort
