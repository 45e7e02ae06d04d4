#pragma once
#include "common/widgets/nor_slider.h"
#include "framework/screens/ui_object.h"
#include "watersort/player/notices/page_type.h"

#include <string_view>
#include <vector>

namespace watersort {

/// The pages at home: skins, the path, and what there is of trophies and ranks. They are turned with the finger or by
/// the bar below. What the others hold are screens of their own, opened when they are first seen.
class HomePages : public UIObject {
public:
    /// Told when a page has come.
    Delegate<void()> onTurned;

    void Open(PageType start);
    void Close();
    PageType CurPage() const { return curPageType; }
    bool IsTurning() const { return isTurning; }

    /// Turns there. False while it does so already.
    bool Show(PageType page);
    /// One more may have come.
    void Refresh();

private:
    void InitializeComponent() override;

    bool HasTab(PageType page) const;
    std::string_view ScreenOf(PageType page) const;
    void ChooseLastScreen();
    void NameTasks();
    void ListPages();
    void RefreshPageShow(int place);
    void AttachPageContents();
    void OpenNeighbours();
    void OpenScreenOf(PageType page);
    void OnTab(PageType page);
    void MoveSelectFlag(PageType page);

    Ref<NorSliderHorMono> slider;
    Ref<Object> imgSelectFlg;
    Tween flagMove;

    std::vector<PageType> pages;  ///< from left to right
    PageType curPageType = PageType::HomePage;
    std::string_view lastScreen;  ///< tasks and what was won, or the ranks alone
    bool isTurning = false;
};

}  // namespace watersort
