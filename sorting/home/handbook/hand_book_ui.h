#pragma once
#include "common/widgets/state_component.h"
#include "framework/screens/base_ui.h"
#include "sorting/base/tables/scene_skin_config.h"

#include <vector>

namespace sorting {

/// Lists all skins of things, closets and rooms. The player can choose among those that they own.
class HandBookUI : public BaseUI {
public:
    HandBookUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    void ShowTab(const char* tab);
    void BuildItemBlocks();
    void AddBlock(const std::string& title, const std::vector<int>& looks);
    void AddLook(Object& block, int look);
    void ShowLooks();
    void ShowSkins(const char* list, SceneSkinType type);

    void WearLook(int look);
    void WearSkin(int skin, SceneSkinType type);

    struct Tile {
        int look, group;
        Ref<StateComponent> state;
    };
    std::vector<Tile> tiles;
};

}  // namespace sorting
