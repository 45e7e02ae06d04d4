#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/level/guides/item_use_guide.h"

namespace watersort {

/// A pop-up that shows something on a small board. This one is that of the tap; others name their demonstration and
/// their buttons.
class ItemUseGuideUI : public UtilityPopUIBase {
public:
    explicit ItemUseGuideUI(EUINode layer = EUINode::UIAlert) : UtilityPopUIBase(layer) {}

protected:
    struct Demo {
        int id;
        GuideAnimType type;
    };
    virtual Demo Shown() const;
    virtual void RegisterGuideClicks();
    void OnCloseClick();
    void CloseBefore() override;

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OpenLater() override;
    void AfterOpenAnim() override;
    void OnUseClick();
};

/// A board that needs no more thinking finishes itself. It is also shown while the level stands still. Opened with true
/// it offers to switch that on.
class QuickPassPopUI : public ItemUseGuideUI {
    void OnCreate() override;
    void CloseBefore() override;
    Demo Shown() const override;
    void RegisterGuideClicks() override;
    void SwitchOn();

    bool isOffer = false;
};

/// Three times the speed for a video.
class ThreeRatioPopUI : public ItemUseGuideUI {
public:
    void Refresh() override;

private:
    Demo Shown() const override;
    void RegisterGuideClicks() override;
};

/// A completion effect, before the player buys or wears it. Opened with the number of the skin.
class ComEffPreViewPopUI : public ItemUseGuideUI {
public:
    ComEffPreViewPopUI() : ItemUseGuideUI(EUINode::UIStory) {}  // where the skins are

private:
    void OnCreate() override;
    void CloseBefore() override;
    Demo Shown() const override;
    void RegisterGuideClicks() override {}
};

}  // namespace watersort
