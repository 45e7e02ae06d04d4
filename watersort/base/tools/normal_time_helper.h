#pragma once
#include "framework/modules/game_frame_entry.h"
#include "framework/time/time_module.h"
#include "watersort/watersort.h"

namespace watersort {

enum class TimeType { SecTimeCount, MillTimeCount, EverySec };

/// One timer that its owner starts and stops: a count-down, or a tick every second. It ends with the owner of its
/// handlers.
///
///     NormalTimeHelper revive{TimeType::SecTimeCount, 3};
///     revive.AddTimeCount(Bind<&LevelControl::GameRelive>(this));
class NormalTimeHelper {
public:
    explicit NormalTimeHelper(TimeType type, int value = -1) : type(type), value(value) {}

    /// Sets the time for the next start, in seconds or milliseconds depending on the type.
    void SetTimeV(int newValue) { value = newValue; }

    /// Starts the timer. Does nothing if it was already started or has no time. After it has ended, it must be removed
    /// before it can start again.
    void AddTimeCount(TimeModule::CompleteHandler onComplete, TimeModule::EveryHandle onStep = {}) {
        TimeModule& time = GameFrameEntry::GetModule<TimeModule>();
        if (timeId != -1) return;
        if (type == TimeType::EverySec)
            timeId = time.SetEverySecond(std::move(onStep), 1);
        else if (value >= 1)
            timeId = type == TimeType::SecTimeCount
                         ? time.SetCountDown(value, std::move(onComplete), std::move(onStep))
                         : time.SetCountDownByMillisecond(value, std::move(onComplete), std::move(onStep));
    }
    void RemoveTimeCount() {
        if (auto* time = timeId == -1 ? nullptr : GameFrameEntry::HaveModule<TimeModule>()) time->RemoveTime(timeId);
        timeId = -1;
    }
    bool IsStarted() const { return timeId != -1; }

private:
    TimeType type;
    int value, timeId = -1;
};

}  // namespace watersort
