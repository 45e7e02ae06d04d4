#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "engine/core/task.h"
#include "parking/level/play/level_mode.h"

namespace parking {

/// Which yard comes next, and how one takes the place of another.
///
///     LevelControl::Instance().StartCurrentLevel();
class LevelControl : public SingleClass<LevelControl> {
public:
    /// The numbered levels. Set when the game starts.
    Owned<LevelMode> normalMode;

    /// The one that the player has reached. False while another one is on its way.
    bool StartCurrentLevel(Delegate<void()> onLoaded = {});
    /// A yard by its number, for some other purpose. A restart of the same one keeps what stands around it.
    bool StartLayout(int layout, LevelMode& mode, Delegate<void()> onLoaded);
    /// What was played last, from its beginning.
    void StartAnew() {
        if (current) current->StartAnew();
    }
    /// The player has come to it from elsewhere.
    void ReportMode() const {
        if (current) GameReports::StartMode(current->Kind());
    }
    bool IsLoading() const { return isLoading; }

    /// What plays at the moment.
    bool Plays(const LevelMode& mode) const { return current && current.Get() == &mode; }
    bool IsNormal() const { return Plays(*normalMode); }
    /// A numbered level stands there and can be played.
    Handlers<> onNormalLevel;

private:
    Task<> Load(int layout, Ref<LevelMode> mode, Delegate<void()> onLoaded);
    Task<> Change(int layout, Ref<LevelMode> mode);

    Ref<LevelMode> current;
    bool isLoading = false;
    TaskScope tasks;
};

}  // namespace parking
