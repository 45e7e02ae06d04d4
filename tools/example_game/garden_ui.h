/*
 * Declares the garden's main screen, whose widget references are set in InitializeComponent before
 * OnCreate and Refresh use them.
 */
#pragma once
#include "framework/screens/screen.h"
#include "tools/example_game/garden_control.h"

namespace example {

/// The garden: flowers to plant, and water for them.
class GardenUI : public BaseUI {
public:
    GardenUI() : BaseUI(EUINode::UIMain) {}
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Plant(int id);
    void Water();
    void OnButton(const Args*);
    void Leave();

    Ref<Text> texGems, texFlowers, texState;
    Ref<Button> btnWater, btnLeave;
    Ref<Object> row, content;
    // Owns the items, one per flower, in the table's order.
    std::vector<Owned<BaseItem>> rows;
};

}  // namespace example
