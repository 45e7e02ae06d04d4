#pragma once
#include "engine/core/session.h"
#include "sdk/sdk.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

enum class PermissionType { Push, IDFA };

/// What the system says of ads that know the player's device. Any other answer is a refusal.
struct TrackingState {
    static constexpr int NotAsked = -1, Allowed = 1, Impossible = 2;
};

/// When a permission is asked for: after so many visits of the home screen and so many seconds of play.
struct PermissionThresholds {
    int openings = 2;
    float seconds = 60;

    /// From "3_120"; none when it is written otherwise.
    static std::optional<PermissionThresholds> Parse(std::string_view text);
    std::string ToText() const;
    bool AreReached(int openingsNow, double secondsNow) const {
        return openingsNow >= openings && secondsNow >= seconds;
    }
};

/// Asks for the system's permissions when their time has come, the more important one first, and never for two at once.
class PermissionMgr : public Single<PermissionMgr> {
public:
    /// From now on the permission may be asked for.
    static void DefineRequestPermission(PermissionType type);
    /// By a button of the settings.
    static void ActivelyRequestPermission(PermissionType type);

    /// The home screen has opened for the nth time.
    void HomeOpened(int count, double secondsSinceStart);
    void ClearPermissions() { requests.clear(); }

private:
    struct Request {
        PermissionType type;
        std::optional<PermissionThresholds> thresholds;  ///< none: not wanted
    };
    static std::optional<PermissionThresholds> ThresholdsOf(PermissionType type);
    static bool IsDue(const Request& request, int openings, double seconds);
    static void Ask(PermissionType type);

    std::vector<Request> requests;
};

}  // namespace sdk
