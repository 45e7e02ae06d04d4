/*
 * Reads time from the system, or from a held setting that moves only by Advance. Set and Release
 * recompute one offset, so that the steady clock continues where it was when its source changes.
 */
#include "engine/core/clock.h"

#include <chrono>
#include <cmath>
#include <optional>

namespace engine {

namespace {
struct Setting {
    int64_t wallTime;
    double passed = 0;
};
std::optional<Setting> setting;
double steadyOffset = 0;  ///< keeps SteadyTime from jumping at Set and Release

double MachineSeconds() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
}  // namespace

int64_t Clock::WallTime() {
    if (setting) return setting->wallTime + int64_t(std::llround(setting->passed * 1000));
    using namespace std::chrono;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

double Clock::SteadyTime() { return steadyOffset + (setting ? setting->passed : MachineSeconds()); }

void Clock::Set(int64_t wallTime) {
    steadyOffset = SteadyTime();
    setting = Setting{wallTime};
}

bool Clock::IsSet() { return setting.has_value(); }

void Clock::Advance(double seconds) {
    if (setting) setting->passed += seconds;
}

void Clock::Release() {
    if (!setting) return;
    // Must run before the reset, while SteadyTime still reads the setting: at 52 with the machine
    // at 60, the offset becomes -8.
    steadyOffset = SteadyTime() - MachineSeconds();
    setting.reset();
}

std::tm Clock::ToLocal(int64_t wallTime) {
    // Rounds down before 1970 too: -1 ms falls in second -1, not 0.
    const std::time_t seconds = std::time_t(std::floor(double(wallTime) / 1000));
    std::tm local{};
    localtime_r(&seconds, &local);
    return local;
}

int64_t Clock::FromLocal(std::tm local) {
    // Lets mktime work out whether daylight saving time applies.
    local.tm_isdst = -1;
    return int64_t(std::mktime(&local)) * 1000;
}

}  // namespace engine
