#pragma once
#include "common/widgets/nor_slider.h"
#include "framework/screens/ui_object.h"
#include "watersort/player/notices/page_type.h"

#include <string_view>
#include <vector>

namespace watersort {

/// The pages at home: skins, the path, and trophies and ranks if there are any. The player turns them by dragging or
/// with the tabs below. All but the path are separate screens, which are opened when they first become visible.
class HomePages : public UIObject {
public:
    /// Called when the movement to a page has ended. CurPage() returns that page.
    Delegate<void()> onTurned;

    void Open(PageType start);
    void Close();
    PageType CurPage() const { return curPageType; }
    bool IsTurning() const { return isTurning; }

    /// Turns to a page. Returns false if there is no such page, or while pages are already turning.
    bool Show(PageType page);
    /// Updates the pages, after one may have been unlocked.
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

    std::vector<PageType> pages;  ///< pages that the player can turn to, from left to right
    PageType curPageType = PageType::HomePage;
    std::string_view lastScreen;  ///< name of the screen on the last page: tasks and collection, or only the ranks
    bool isTurning = false;
};

}  // namespace watersort
