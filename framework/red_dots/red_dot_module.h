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

/// Knows for each kind of badge whether it is to be shown, and tells the widgets that carry one.
///
///     auto& dots = GameFrameEntry::GetModule<RedDotModule>();
///     dots.RegisterTrigger(gift, [](const Args&) { return GiftControl::Instance().HasGift(); });
///     dots.NotifyAll(gift);   // one has come or was taken
class RedDotModule : public GameFrameModule {
public:
    using Trigger = std::function<bool(const Args&)>;

    int Priority() const override { return 25; }

    /// Each game lists its own in one function. The last one of a type counts.
    void RegisterTrigger(int type, Trigger showRedDot);
    /// Whether any of these is to be shown.
    bool IsRedDotShown(std::span<const int> types, const Args& args = Args()) const;
    /// Something has changed that badges of this type depend on.
    void NotifyAll(int type, const Args& args = Args());

    void Shutdown() override;

private:
    friend class RedDotItemBase;
    std::map<int, Trigger> triggers;
    std::vector<Ref<RedDotItemBase>> items;
};

/// The badge of a widget. It shows while one of its types does.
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
