#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/extras/festivals/special_f_reward_item.h"

#include <vector>

namespace watersort {

/// The screen of a festival, with two levels that each win a skin, and with the gifts for three different days.
class FestivalUI : public BaseUI {
public:
    FestivalUI() : BaseUI(EUINode::UITip) {}
    void Refresh() override;

protected:
    virtual Festival& Shown() const = 0;
    virtual std::string_view InkOfNames() const = 0;

private:
    void OnCreate() override;
    void OpenLater() override;

    void ShowLevel(bool cupLevel, std::string_view line, std::string_view play,
                   std::initializer_list<std::string_view> won) const;
    Task<> LoadRewardItems();
    Task<> WaitForTomorrow();
    void RefreshGetShow();
    void OnGetClick();
    void OnPlayClick(bool cupLevel);

    std::vector<Owned<SpecialFRewardItem>> rewardItems;
};
class NewYearActivityUI : public FestivalUI {
    Festival& Shown() const override { return Festival::NewYear(); }
    std::string_view InkOfNames() const override { return "#8F6C3A"; }
};
class ValentineActivityUI : public FestivalUI {
    Festival& Shown() const override { return Festival::Valentine(); }
    std::string_view InkOfNames() const override { return "#E94761"; }
};

/// Pop-up that announces a festival and shows the time until it begins.
class FestivalNoticeUI : public UtilityPopUIBase {
protected:
    virtual Festival& Shown() const = 0;

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    Task<> ShowTime();
};
class NewYearNoticeUI : public FestivalNoticeUI {
    Festival& Shown() const override { return Festival::NewYear(); }
};
class ValentineNoticeUI : public FestivalNoticeUI {
    Festival& Shown() const override { return Festival::Valentine(); }
};

/// Shown when a level of a festival is won, with the skin that it brings.
class FestivalWonUI : public BaseUI {
public:
    FestivalWonUI() : BaseUI(EUINode::UIPopup) {}

protected:
    virtual Festival& Shown() const = 0;

private:
    void OnCreate() override;
    void OpenLater() override;
    void OnGetClick();
};
class NewYearLvGameSucUI : public FestivalWonUI {
    Festival& Shown() const override { return Festival::NewYear(); }
};
class ValentineGameSucUI : public FestivalWonUI {
    Festival& Shown() const override { return Festival::Valentine(); }
};

}  // namespace watersort
