#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

// Screens that are always open and mostly empty.

/// The dark between two yards.
class SceneSwitchUI : public BaseUI {
public:
    SceneSwitchUI() : BaseUI(EUINode::UIMain) {}
    static constexpr float seconds = .5f;
    /// Ends when it is dark, as it is from the start.
    static Task<> DoSceneDark();
    static void DoSceneLight();
    /// The one or the other at once.
    static void SetDark(bool isDark);

private:
    void InitializeComponent() override { switchBg = Get("switchBg"); }
    Ref<Object> switchBg;
};

/// One line of news, sent as "ShowMsg".
class MessageBoxUI : public BaseUI {
public:
    MessageBoxUI() : BaseUI(EUINode::UIMessage) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OnMessage(const Args* args);
    Ref<Object> msg;
    Ref<Text> msgTxt;
};

/// Coins fly from place to place, sent as "FlyGold".
class FlyGoldUI : public BaseUI {
public:
    FlyGoldUI() : BaseUI(EUINode::UITip) {}
    /// All that fly are there at once.
    static void Land();

private:
    void InitializeComponent() override { model = Get("flyGold_img"); }
    void OnCreate() override;
    void OnFlyGold(const Args* args);
    Object& TakeCoin();

    Ref<Object> model;
    std::vector<Ref<Object>> coins;
};

/// Sends coins on their way between two widgets.
void FlyGold(const Ref<Object>& from, const Ref<Object>& to);
void ShowMessage(std::string_view textKey);

}  // namespace parking
