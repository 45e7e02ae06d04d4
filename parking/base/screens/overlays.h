#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

// Screens that are always open and mostly empty.

/// Darkens the screen while one yard replaces another.
class SceneSwitchUI : public BaseUI {
public:
    SceneSwitchUI() : BaseUI(EUINode::UIMain) {}
    static constexpr float seconds = .5f;
    /// Fades to dark. The task ends with the fade, or at once if the screen is already dark, as at the start of the
    /// game.
    static Task<> DoSceneDark();
    static void DoSceneLight();
    /// Switches between dark and light without a fade.
    static void SetDark(bool isDark);

private:
    void InitializeComponent() override { switchBg = Get("switchBg"); }
    Ref<Object> switchBg;
};

/// Shows a short text when the message GlobalEventType::ShowMsg is sent, for example by ShowMessage.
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

/// Shows flying coins when the message GlobalEventType::FlyGold is sent, for example by the function FlyGold.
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
