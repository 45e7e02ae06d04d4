#pragma once
#include "common/base/single_class.h"
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/scene/object.h"

#include <functional>

namespace common {

/// The strip of ads on the lower edge. It is there as long as something is shown that wants it, once the player has
/// come far enough:
///
///     Banner::Instance().ShowWith(sceneObject);
class Banner : public SingleClass<Banner> {
public:
    /// Whether the player has come far enough. Each game says it at its start; until then there is none.
    std::function<bool()> isDue;

    /// Said again when a player may have come further meanwhile, or to do without it for a while.
    void ShowWith(const Ref<Object>& screen, bool isWanted = true);
    bool IsShown() const { return isShown; }
    /// It comes or goes.
    Handlers<> onChange;

    /// What screens have to leave free, also while it isn't shown: as a share of the whole height, or in their units.
    float Share() const { return IsDue() ? FullShare() : 0; }
    float Room() const { return IsDue() ? Height() : 0; }
    float Height() const;
    float scale = 1;  ///< for testers: as if it were so much higher

private:
    friend class BannerWish;
    bool IsDue() const { return isDue && isDue(); }
    float FullShare() const;
    void Refresh();

    int wishes = 0;
    bool isShown = false;
};

/// On whatever wants the strip.
class BannerWish : public Component {
    void Enabled() override { Count(1); }
    void Disabled() override { Count(-1); }
    void Count(int change) const;

    const Ref<Banner> banner{&Banner::Instance()};
};
DESCRIBE(BannerWish)

}  // namespace common
