#pragma once
#include "engine/core/session.h"
#include "sdk/sdk.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

enum class PermissionType { Push, IDFA };

/// The system's answer on whether ads may identify the player's device. Any other value means a refusal.
struct TrackingState {
    static constexpr int NotAsked = -1, Allowed = 1, Impossible = 2;
};

/// When to request a permission: after this many openings of the home screen and this many seconds since the start.
struct PermissionThresholds {
    int openings = 2;
    float seconds = 60;

    /// Parses "3_120", which means 3 openings and 120 seconds. Returns nullopt for any other format.
    static std::optional<PermissionThresholds> Parse(std::string_view text);
    std::string ToText() const;
    bool AreReached(int openingsNow, double secondsNow) const {
        return openingsNow >= openings && secondsNow >= seconds;
    }
};

/// Requests the permissions for identifying the device (IDFA) and for push notifications when they are due, never both
/// at once.
class PermissionMgr : public Single<PermissionMgr> {
public:
    /// Adds a permission to those that HomeOpened() requests when they are due.
    static void DefineRequestPermission(PermissionType type);
    /// For a button in the settings: requests the push permission, or opens the system settings if it was requested
    /// before. Does nothing for IDFA.
    static void ActivelyRequestPermission(PermissionType type);

    /// Requests a permission if one is due. Called when the home screen opens, with the number of openings so far.
    void HomeOpened(int count, double secondsSinceStart);
    void ClearPermissions() { requests.clear(); }

private:
    struct Request {
        PermissionType type;
        std::optional<PermissionThresholds> thresholds;  ///< when the request is due; nullopt: never
    };
    static std::optional<PermissionThresholds> ThresholdsOf(PermissionType type);
    static bool IsDue(const Request& request, int openings, double seconds);
    static void Ask(PermissionType type);

    std::vector<Request> requests;
};

}  // namespace sdk
