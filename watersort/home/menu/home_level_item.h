#pragma once
#include "common/widgets/activie_ctrl.h"
#include "common/widgets/u_scroll_rect.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

enum class LevelShowState { None, Lock, UnlockNoCom, Com };

/// A flower on the path at home: a level with what is special about it. It shows one level after the other while the
/// path scrolls.
class HomeLevelItem : public PooledItem, public IUScrollRectItem {
public:
    /// Of a row, and from one to the next, in the layout that is on.
    static float Height();
    static float Step() { return Height() + 196; }
    static constexpr int orderAbove = 55;  ///< for what is drawn over the rows

    /// A player who may choose has tapped it.
    Delegate<void()> onChosen;

    /// Shows anew how far the player is, and which level he has chosen.
    void Refresh() override;
    /// The flag of a level that was won at the first try.
    virtual void ShowOnceFlg(bool show) const;
    /// Water runs here from the level below, where the layout has pipes.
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
