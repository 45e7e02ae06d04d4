#include "sdk/services/evaluate_procedure.h"

#include "sdk/bridge/operations.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/evaluate_prompt.h"

namespace sdk {

void IDriveEvaluateProcedure::StartDriveEvaluate(std::string_view style) {
    if (style == "3.4") leastStars = 4;
    if (style == "3.5") leastStars = 5;
    OpenDirveEvaluateUI();
}

void IDriveEvaluateProcedure::OnUserChoice(int stars) {
    if (std::exchange(hasChosen, true)) return;
    ReportManager::Instance().ReportEvent("jilihaoping", fmt::format("{}X", stars));
    if (stars >= leastStars) {
        AppUserOperations::ShowEvaluate();
        tasks.Run(&IDriveEvaluateProcedure::Reward, this);
    }
    CloseDirveEvaluateUI();
    EvaluatePrompt::MarkRated();
}

/// Grants the reward after a delay, because the player is still in the store.
Task<> IDriveEvaluateProcedure::Reward() {
    co_await RealSeconds(5);
    SendReward();
}

}  // namespace sdk
