#pragma once
#include "engine/core/delegate.h"
#include "sdk/services/evaluate_procedure.h"
#include "sdk/services/evaluate_style.h"

#include <optional>
#include <string_view>

namespace sdk {

/// Asks the player now and then to rate the application: at most once a day and three times in all, and never again
/// once he has.
class EvaluatePrompt {
public:
    static constexpr int mostOpenings = 3;

    float firstTime = 0;  ///< seconds that the application has to run before
    Ref<IDriveEvaluateProcedure> driven;

    bool MayShow() const;
    bool Show(Delegate<void()> onClosed, std::string_view screen);
    /// The player has rated, or doesn't want to be asked again.
    static void MarkRated();

private:
    /// Whether the request with a reward is to open too.
    static bool WantsDriven(std::string_view online);
    bool MayShowDriven() const;

    std::optional<EvaluateStyle> style;  ///< from the first opening on, as long as the application runs
};

}  // namespace sdk
