#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

// Screens that are always open and mostly empty.

/// Darkens the screen between two yards.
class SceneSwitchUI : public BaseUI {
public:
    SceneSwitchUI() : BaseUI(EUINode::UIMain) {}
    static constexpr float seconds = .5f;
    /// Fades to dark and waits for the end of the fade. At the start of the game the screen is already dark.
    static Task<> DoSceneDark();
    static void DoSceneLight();
    /// Switches between dark and light without a fade.
    static void SetDark(bool isDark);

private:
    void InitializeComponent() override { switchBg = Get("switchBg"); }
    Ref<Object> switchBg;
};

/// Shows short messages, which are sent as "ShowMsg".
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

/// Shows coins that fly from place to place, sent as "FlyGold".
class FlyGoldUI : public BaseUI {
public:
    FlyGoldUI() : BaseUI(EUINode::UITip) {}
    /// Ends the flight of all coins at once.
    static void FinishFlights();

private:
    void InitializeComponent() override { model = Get("flyGold_img"); }
    void OnCreate() override;
    void OnFlyGold(const Args* args);
    Object& TakeCoin();

    Ref<Object> model;
    std::vector<Ref<Object>> coins;
};

/// Lets coins fly from one widget to another.
void FlyGold(const Ref<Object>& from, const Ref<Object>& to);
void ShowMessage(std::string_view textKey);

}  // namespace parking
