#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "common/widgets/nor_slider_scroll_rect.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/ranks/rank_list.h"
#include "watersort/player/rewards/collection_page.h"
#include "watersort/player/tasks/achievement_box_item.h"
#include "watersort/player/tasks/task_item.h"

#include <optional>
#include <vector>

namespace watersort {

/// A page at home with what the player has achieved: the tasks and the boxes for their points, the collection, and the
/// ranks. Opened with the object of the page and the scroll view that contains the pages.
class AchievementUI : public BaseUI {
public:
    void Refresh() override;
    /// Shows one side of the collection, as soon as the page is open.
    void ShowCollection(CollectionSide side);

private:
    enum class Tab { Tasks, Collection, Ranks };

    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    void ShowTab(Tab tab);
    void OnPage(int page);
    void LoadNeighbours();

    Task<> LoadTasks();
    Task<> FollowProgress();
    void OnTasksChanged(const Args*) { RefreshTasks(); }
    void RefreshTasks();
    void ShowRedPoint(const Args* args);

    void FlyPoints(const Args* args);
    void RefreshAchiPoint();

    Ref<NorSliderScrollRect> pages;
    std::vector<Tab> tabs;  ///< tabs of the page, from left to right
    std::vector<Owned<AchievementBoxItem>> boxes;
    std::vector<Owned<TaskItem>> rows;
    std::optional<FlyCoinAnima> pointsFly;
    CollectionPage collection;
    RankList_insrtUICtrl ranks;
    bool isOpen = false, areRanksLoaded = false;
    std::optional<CollectionSide> wantedSide;
};

}  // namespace watersort
