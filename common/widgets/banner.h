#pragma once
#include "common/base/single_class.h"
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/scene/object.h"

#include <functional>

namespace common {

/// The ad banner at the lower edge, shown while something visible asks for it and the player has come far enough:
///     Banner::Instance().ShowWith(sceneObject);
class Banner : public SingleClass<Banner> {
public:
    /// Whether the player has come far enough. Each game sets it at its start; until then there is no banner.
    std::function<bool()> isDue;

    /// Shows the banner while the screen is visible. Call it again if the player may have come further, or with false
    /// to hide the banner for a while.
    void ShowWith(const Ref<Object>& screen, bool isWanted = true);
    bool IsShown() const { return isShown; }
    /// Called when the banner appears or disappears.
    Handlers<> onChange;

    /// Returns the space that screens have to leave free for the banner, even while it isn't shown, as a fraction of
    /// the screen height. Room() returns it in UI units.
    float Share() const { return IsDue() ? FullShare() : 0; }
    float Room() const { return IsDue() ? Height() : 0; }
    float Height() const;
    float scale = 1;  ///< for testers: makes the banner this many times as high

private:
    friend class BannerRequest;
    bool IsDue() const { return isDue && isDue(); }
    float FullShare() const;
    void Refresh();

    int requests = 0;
    bool isShown = false;
};

/// Requests the ad banner while its object is visible. Added by Banner::ShowWith().
class BannerRequest : public Component {
    void Enabled() override { Count(1); }
    void Disabled() override { Count(-1); }
    void Count(int change) const;

    const Ref<Banner> banner{&Banner::Instance()};
};
DESCRIBE(BannerRequest)

}  // namespace common
