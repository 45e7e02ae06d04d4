#pragma once
#include "engine/core/args.h"
#include "engine/scene/component.h"
#include "framework/modules/game_frame_module.h"

#include <functional>
#include <map>
#include <span>
#include <vector>

namespace framework {

class RedDotItemBase;

/// Decides for each type of badge whether it is shown, and updates the widgets that have one.
///
///     auto& dots = GameFrameEntry::GetModule<RedDotModule>();
///     dots.RegisterTrigger(gift, [](const Args&) { return GiftControl::Instance().HasGift(); });
///     dots.NotifyAll(gift);   // a gift has arrived or was taken
class RedDotModule : public GameFrameModule {
public:
    using Trigger = std::function<bool(const Args&)>;

    int Priority() const override { return 25; }

    /// Sets the condition of a badge type. Each game does this for its own types in one function. A later call replaces
    /// an earlier one.
    void RegisterTrigger(int type, Trigger showRedDot);
    /// Returns true if the condition of any of these types is met.
    bool IsRedDotShown(std::span<const int> types, const Args& args = Args()) const;
    /// Updates the badges of this type. Call this when their condition may have changed.
    void NotifyAll(int type, const Args& args = Args());

    void Shutdown() override;

private:
    friend class RedDotItemBase;
    std::map<int, Trigger> triggers;
    std::vector<Ref<RedDotItemBase>> items;
};

/// The badge of a widget. It is visible while the condition of any of its types is met.
class RedDotItemBase : public Component {
public:
    std::vector<int> redDotTypes;

    void CheckRedDot();

protected:
    virtual void RefreshRedDot(bool isShown) = 0;
    void Created() override;
    void Started() override { CheckRedDot(); }

private:
    friend class RedDotModule;
    void Set(bool show);
    bool isShown = false;
};

}  // namespace framework
