#pragma once
#include "framework/screens/screen.h"

namespace example {

using namespace framework;

/// Language, music and water, as long as the evening lasts.
class EveningUI : public BaseUI {
public:
    EveningUI() : BaseUI(EUINode::UIPopup) { OpenAnim = CloseAnim = EUIAnim::ScaleIn; }

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Refresh() override;
    void CloseBefore() override;

    void ChangeLanguage();
    void ChangeMusic();
    void ChangeWater();
    void ShowTimeLeft(int timer, int seconds);
    void End(int timer);

    Ref<Text> texTime, texLanguage;
    Ref<Button> btnExit, btnLanguage, btnMusic, btnPour;
    int secondsLeft = 30;
    int music = 0, water = 0;  ///< what plays
};

}  // namespace example
