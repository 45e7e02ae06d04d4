#pragma once
#include "common/widgets/u_scroll_rect.h"
#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "framework/screens/ui_object.h"
#include "watersort/home/menu/home_level_item.h"
#include "watersort/home/menu/home_water.h"

#include <vector>

namespace watersort {

/// The path of levels at home. A few rows serve any number of levels. After a won one a flag may fly to it, and the
/// water beside it rises to the next.
class HomePath : public UIObject {
public:
    /// The rows come one a frame; afterwards the callback runs, and the path can be moved.
    void Load(Delegate<void()> onLoaded);
    /// Gives the rows back.
    void Close();

    /// Scrolls there with so many units a second. Refused while it does so already or comes back from an end.
    bool ShowLevelPro(int level, float speed, Delegate<void()> onArrived = {});
    /// Shows a level further up for a moment, or for longer, and comes back.
    void PeekAt(int level, float longer = 0, Delegate<void()> onArrived = {});
    /// Nothing comes over home meanwhile.
    bool IsPeeking() const { return isPeeking; }
    Delegate<void()> onPeeked;
    /// The flag and the water are where they were on the way to.
    void ForceStopWaterUpAnim();

    /// None while no row shows that level.
    HomeLevelItem* ItemOf(int level) const;

private:
    void InitializeComponent() override;
    /// How it follows the finger; testers change that while it runs.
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
