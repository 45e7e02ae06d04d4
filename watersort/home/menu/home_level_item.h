#pragma once
#include "common/widgets/activie_ctrl.h"
#include "common/widgets/u_scroll_rect.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

enum class LevelShowState { None, Lock, UnlockNoCom, Com };

/// A flower on the path at home, which shows a level and what is special about it. It is reused for other levels while
/// the path scrolls.
class HomeLevelItem : public PooledItem, public IUScrollRectItem {
public:
    /// Returns the height of a row of the path in the current layout, in UI units.
    static float Height();
    /// Returns the distance from one row of the path to the next, in UI units.
    static float Step() { return Height() + 196; }
    static constexpr int orderAbove = 55;  ///< drawing order of effects in front of the rows

    /// Called when the player selects the level, in variants that allow this.
    Delegate<void()> onChosen;

    /// Updates the flower when the player has reached or selected another level.
    void Refresh() override;
    /// Shows or hides the flag of a level that was won at the first try.
    virtual void ShowOnceFlg(bool show) const;
    /// Animates water that flows through the pipe from the level below to this one. Does nothing in the layout without
    /// pipes.
    virtual void FillLine() {}
    virtual void FinishLine() {}
    Ref<Object> FlagPlace() const { return objOnceComFlg; }

    Object* RectTrans() const override { return sceneObject.Get(); }
    int ShowIndex() const override { return level; }
    void RefreshShowIndex(int newLevel) override;

protected:
    void InitializeComponent() override;

private:
    void OnCreate() override;

    void Choose();
    void RefreshShow(LevelShowState newState);
    void RefreshDiffFlag(DiffType type);
    void RefreshSpecialFlag();

    int level = 0;
    LevelShowState state = LevelShowState::None;

    Ref<ActivieCtrlMono> imgLock, objSelectFlag, objDifficult;
    Ref<Image> levelBg, diffBg;
    Ref<Text> levelNum, difficult;
    Ref<Object> objOnceComFlg, objOnceComEff;
};

}  // namespace watersort
