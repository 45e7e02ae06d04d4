#pragma once
#include "engine/core/enum_names.h"
#include "sdk/report/event_record.h"
#include "sdk/report/play_timer.h"

#include <string>
#include <string_view>

namespace sdk {

class ReportManager;

enum class LvReportState { LvNoStart, LvCanRevive, LvQuit, LvRunning, LvPause };
constexpr NameTable<LvReportState, 5> NamesOf(LvReportState) {
    return {{{LvReportState::LvNoStart, "LvNoStart"},
             {LvReportState::LvCanRevive, "LvCanRevive"},
             {LvReportState::LvQuit, "LvQuit"},
             {LvReportState::LvRunning, "LvRunning"},
             {LvReportState::LvPause, "LvPause"}}};
}

/// Follows the level that is being played, from its start to its end. What doesn't fit its state isn't sent: an error
/// is reported in its place.
class LevelReport {
public:
    explicit LevelReport(ReportManager& reports);

    void Start(EventRecord& record);
    void Pause(EventRecord& record);
    void Continue(EventRecord& record);
    void Revive(EventRecord& record);
    void Skip(EventRecord& record);
    void Quit();
    /// It has failed, and may be revived.
    void Fail(EventRecord& record) { End(record, LvReportState::LvCanRevive); }
    /// It was completed, or has ended in a draw.
    void Finish(EventRecord& record) { End(record, LvReportState::LvNoStart); }
    /// Something has happened in it.
    void Tell(EventRecord& record);
    /// The game is left.
    void Stop();
    /// What was played until now belongs to the mode that ends.
    void EndMode() { timer.TellStep(); }

    void Update(double realSeconds);
    /// The framework has paused the game, or lets it go on.
    void GamePause(bool isPaused);
    void GameFocus(bool isFocused);

    LvReportState State() const { return state; }
    int TotalSeconds() const { return timer.TotalSeconds(); }

    /// The game itself has paused the level: the framework's pauses don't matter meanwhile.
    bool IsGamePause = false;

private:
    void End(EventRecord& record, LvReportState next);
    void Send(EventRecord& record);
    void SendStep(int seconds);
    /// The shared record of an event, with what games have written into it.
    EventRecord& Shared(const EventSchema& schema);
    bool IsRunning() const { return state == LvReportState::LvRunning; }
    void ReportNotRunning();
    void ReportError(std::string text);

    ReportManager& reports;
    LvReportState state = LvReportState::LvNoStart;
    int levelId = 0;
    PlayTimer timer;
};

}  // namespace sdk
