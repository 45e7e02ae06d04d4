#pragma once
#include "common/widgets/u_scroll_rect.h"
#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "framework/screens/ui_object.h"
#include "watersort/home/menu/home_level_item.h"
#include "watersort/home/menu/home_water.h"

#include <vector>

namespace watersort {

/// The path of levels at home. A few rows are reused for any number of levels. After a won level a flag may fly to it,
/// and the water beside the path rises to the next level.
class HomePath : public UIObject {
public:
    /// Creates the rows, one per frame. Then calls `onLoaded`, and the path can be scrolled.
    void Load(Delegate<void()> onLoaded);
    /// Stops all animations and returns the rows to their pool. Called when home closes.
    void Close();

    /// Scrolls to a level, with `speed` units per second. Returns false if the path is already scrolling by itself or
    /// returning from an end.
    bool ShowLevelPro(int level, float speed, Delegate<void()> onArrived = {});
    /// Scrolls to a level further up, shows it for a moment plus `longer` seconds, and scrolls back.
    void PeekAt(int level, float longer = 0, Delegate<void()> onArrived = {});
    /// Whether PeekAt() is showing another level. Meanwhile nothing else may open at home.
    bool IsPeeking() const { return isPeeking; }
    Delegate<void()> onPeeked;
    /// Ends the animations after a won level immediately, and shows their result.
    void ForceStopWaterUpAnim();

    /// Returns the row that shows a level, or nullptr if no row currently does.
    HomeLevelItem* ItemOf(int level) const;

private:
    void InitializeComponent() override;
    /// Applies the scroll settings, which testers can change at any time.
    void UpdateSlideParam();

    Task<> Run(Delegate<void()> onLoaded);
    Task<> LoadRows();
    void AddRow(Owned<HomeLevelItem> added, int level);
    void Recycle();
    float PlaceOf(int level) const;

    Task<> GoThereAndBack(int level, float look, Delegate<void()> onArrived);
    void EndPeek();
    Task<> ShowRise();
    Task<> RaiseWater(int level);
    Task<> RaiseFlag(const HomeLevelItem& won);
    void LandFlag();
    void ShowNewLevel();
    void ShowOpening(const HomeLevelItem& opened) const;

    void RefreshRows();
    void Choose(HomeLevelItem* row);
    void OnSlide(ChildItem lowest, ChildItem highest);
    void RefreshGotoBtn();
    void GoToPresentLevel();

    Ref<UScrollRect> scroll;
    Ref<Object> levelItemContent, objOnceEffBorn, objOnceEffect;
    Ref<Image> imgSliderMask, gotoPicture;

    std::vector<Owned<HomeLevelItem>> rows;
    HomeWater water;
    Tween flagFlight;
    TaskScope rise;
    bool isPeeking = false;
};

}  // namespace watersort
