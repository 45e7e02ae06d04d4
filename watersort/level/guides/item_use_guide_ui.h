#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/level/guides/item_use_guide.h"

namespace watersort {

/// A pop-up that explains a feature by a demonstration on a small board. This class explains the tap prop; derived
/// classes explain other features, with their own buttons.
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

/// Explains the quick finish (see QuickPass). Its demonstration also plays while the level is paused. Opened with
/// `true`, the pop-up offers to switch the quick finish on.
class QuickPassPopUI : public ItemUseGuideUI {
    void OnCreate() override;
    void CloseBefore() override;
    Demo Shown() const override;
    void RegisterGuideClicks() override;
    void SwitchOn();

    bool isOffer = false;
};

/// Offers to triple the pour speed for some minutes if the player watches a video.
class ThreeRatioPopUI : public ItemUseGuideUI {
public:
    void Refresh() override;

private:
    Demo Shown() const override;
    void RegisterGuideClicks() override;
};

/// Previews the effect of completed tubes before the player buys or selects it. Opened with the id of the effect's
/// skin.
class ComEffPreViewPopUI : public ItemUseGuideUI {
public:
    ComEffPreViewPopUI() : ItemUseGuideUI(EUINode::UIStory) {}  // the layer of the skin screen

private:
    void OnCreate() override;
    void CloseBefore() override;
    Demo Shown() const override;
    void RegisterGuideClicks() override {}
};

}  // namespace watersort
