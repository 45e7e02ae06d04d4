#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "engine/core/task.h"
#include "parking/level/play/level_mode.h"

namespace parking {

/// Starts levels and replaces one yard by another.
///
///     LevelControl::Instance().StartCurrentLevel();
class LevelControl : public SingleClass<LevelControl> {
public:
    /// The mode of the numbered levels. Set when the game starts.
    Owned<LevelMode> normalMode;

    /// Starts the level that the player has reached. Returns false while another one is loading.
    bool StartCurrentLevel(Delegate<void()> onLoaded = {});
    /// Starts the yard with this number in the given mode. Returns false while another one is loading. The screen gets
    /// dark in between, unless the same yard starts again.
    bool StartLayout(int layout, LevelMode& mode, Delegate<void()> onLoaded);
    /// Restarts the last level or challenge.
    void StartAnew() {
        if (current) current->StartAnew();
    }
    /// Reports the current mode to the statistics. Called when the player returns from the village.
    void ReportMode() const {
        if (current) GameReports::StartMode(current->Kind());
    }
    bool IsLoading() const { return isLoading; }

    /// Whether this mode is being played.
    bool Plays(const LevelMode& mode) const { return current && current.Get() == &mode; }
    bool IsNormal() const { return Plays(*normalMode); }
    /// Called when a numbered level is ready to be played.
    Handlers<> onNormalLevel;

private:
    Task<> Load(int layout, Ref<LevelMode> mode, Delegate<void()> onLoaded);
    Task<> Change(int layout, Ref<LevelMode> mode);

    Ref<LevelMode> current;
    bool isLoading = false;
    TaskScope tasks;
};

}  // namespace parking
