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

/// Reports the events of the current level, from its start to its end. An event that doesn't fit the level's state is
/// not sent; an error is reported instead.
class LevelReport {
public:
    explicit LevelReport(ReportManager& reports);

    void Start(EventRecord& record);
    void Pause(EventRecord& record);
    void Continue(EventRecord& record);
    void Revive(EventRecord& record);
    void Skip(EventRecord& record);
    void Quit();
    /// Reports that the player has failed. Afterwards, Revive() can continue the level.
    void Fail(EventRecord& record) { End(record, LvReportState::LvCanRevive); }
    /// Reports that the level was completed or has ended in a draw.
    void Finish(EventRecord& record) { End(record, LvReportState::LvNoStart); }
    /// Reports an event that doesn't change the state of the running level, such as progress.
    void Tell(EventRecord& record);
    /// Ends the level without reporting an event for its end. Called when the player leaves the game.
    void Stop();
    /// Reports the play time since the last report. Called before the mode changes, so that the time counts for the old
    /// mode.
    void EndMode() { timer.ReportStep(); }

    void Update(double realSeconds);
    /// Reports that the level is paused or continues. Called when the framework pauses or resumes the game.
    void GamePause(bool isPaused);
    void GameFocus(bool isFocused);

    LvReportState State() const { return state; }
    int TotalSeconds() const { return timer.TotalSeconds(); }

    /// Whether the game itself has paused the level. Pauses by the framework are ignored meanwhile.
    bool IsGamePause = false;

private:
    void End(EventRecord& record, LvReportState next);
    void Send(EventRecord& record);
    void SendStep(int seconds);
    /// Returns the shared record of an event, with the number of the current level. Properties that games have set in
    /// it are kept.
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
