#pragma once
#include "engine/core/delegate.h"
#include "sdk/services/evaluate_procedure.h"
#include "sdk/services/evaluate_style.h"

#include <optional>
#include <string_view>

namespace sdk {

/// Asks the player to rate the application: at most once a day and three times in total, and never after a rating.
class EvaluatePrompt {
public:
    static constexpr int mostOpenings = 3;

    float firstTime = 0;  ///< seconds that the application must have run before the first request
    Ref<IDriveEvaluateProcedure> driven;

    bool MayShow() const;
    bool Show(Delegate<void()> onClosed, std::string_view screen);
    /// Prevents further requests, because the player has rated or doesn't want to be asked again.
    static void MarkRated();

private:
    /// Whether the game's own request, which grants a reward, opens as well. `online` is the online parameter
    /// "pingjia2020".
    static bool WantsDriven(std::string_view online);
    bool MayShowDriven() const;

    std::optional<EvaluateStyle> style;  ///< set by the first request, kept until the application ends
};

}  // namespace sdk
