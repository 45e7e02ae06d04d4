#pragma once
#include "common/widgets/running_number.h"
#include "common/widgets/state_component.h"
#include "engine/ui/scroll.h"
#include "parking/base/screens/pop_up.h"
#include "parking/extras/mall/skin_mall_item.h"
#include "parking/level/play/level_pause.h"

#include <array>
#include <map>
#include <vector>

namespace parking {

/// The shop for skins of cars, courtyards, walkers and trails. The chosen ones are applied when it closes.
class SkinMallUI : public FullScreenPopUp {
public:
    SkinMallUI() : FullScreenPopUp(EUINode::UIPopup) { WhileOpen<LevelPause>(); }

private:
    /// A section of a page: a heading with the tiles of some skins below it.
    struct Shelf {
        Ref<Object> heading, tiles;
        Ref<Text> words;
    };
    /// A page of the shop. There are two, so that one can slide in while the other slides out when the tab changes.
    struct Page {
        Ref<Scroll> scroll;
        Ref<Object> content;
        std::array<Shelf, 3> shelves;
    };

    void InitializeComponent() override;
    void OnCreate() override;
    void CloseBefore() override;
    void Dispose() override;

    Page BindPage(std::string_view ending) const;
    void OpenTab(SkinType type);
    void Fill(Page& page);
    void ShowNews();
    void Slide(Page& to, Page& from, bool toLeft);

    void Choose(int skin);
    void WearPicks();
    SkinMallItem* Find(int skin) const;
    void Reveal(const SkinMallItem& item);
    int Chosen(SkinType type) const;

    void RefreshPrice();
    void Buy();
    Task<> DrawSurprise();
    void ShowGain();

    RunningNumber gold;
    std::array<Page, 2> pages;
    std::vector<Owned<SkinMallItem>> items, leaving;
    std::map<SkinType, int> picks;
    SkinType tab = SkinType::Car;
    Tween sliding;
    bool isLeftShown = true;
};

}  // namespace parking
