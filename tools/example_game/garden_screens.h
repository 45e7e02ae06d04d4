#pragma once
#include "framework/screens/screen.h"
#include "tools/example_game/garden_game.h"

#include <memory>
#include <string>
#include <vector>

namespace example {

/// The garden: plant, water, look at the colours.
class GardenUI : public BaseUI {
public:
    GardenUI() : BaseUI(EUINode::UIMain) {}
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void Plant();
    void Water();
    void ShowColours();
    void ShowHint();
    void ShowEvening();
    void Leave();
    void CoinArrived();
    void Paused(const Args* args);

    Ref<Text> texGold, texFlowers, texState;
    Ref<Button> btnPlant, btnWater, btnColours, btnHint, btnEvening, btnLeave;
    Ref<Image> imgGold;
};

struct ColourRow {
    int id = 0;
    std::string colorName;  ///< #RRGGBB
    std::string colorEn;
};
DESCRIBE(ColourRow, id, colorName, colorEn)

/// One line of the list.
class ColourItem : public BaseItem {
public:
    void SetData(const ColourRow& colour);
};

/// A pop-up that grows in and shrinks out, with a list filled from a table.
class ColoursUI : public BaseUI {
public:
    ColoursUI() : BaseUI(EUINode::UIPopup) { OpenAnim = CloseAnim = EUIAnim::Customize; }

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    Task<> OpenAnimCustomize() override;
    Task<> CloseAnimCustomize() override;

    void FillList();
    void Pick(std::string colour);

    Ref<Object> obj, dim, rowModel, content;
    Ref<Button> btnExit;
    Ref<Text> texPicked;
    std::vector<std::unique_ptr<ColourItem>> rows;
};

/// Darkens everything but one place, where taps still reach what lies below.
class HintUI : public BaseUI {
public:
    HintUI() : BaseUI(EUINode::UIStory) {}

private:
    void OnCreate() override;
};

/// Where one chooses a game: it stands before the framework has started.
void ShowMenu();

void RegisterScreens();

}  // namespace example
