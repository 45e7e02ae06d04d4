#pragma once
#include "engine/core/args.h"
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/races/contest.h"
#include "watersort/extras/races/level_pro_item.h"

#include <vector>

namespace watersort {

/// The race so far: a lane for each racer, the leader on top. They change places while the player looks.
class RaceProShowUI : public BaseUI {
public:
    RaceProShowUI() : BaseUI(EUINode::UITip) {}
    void Refresh() override;

protected:
    void OnCreate() override;
    void OpenLater() override;

    virtual Owned<LevelProItem> MakeItem() const { return Owned<LevelProItem>(new LevelProItem()); }
    virtual std::string_view ItemTemplate() const { return "ui/MainMenu/items/LevelProItem"; }
    /// From 0 to 1; in a championship the tubes themselves.
    virtual float ProgressOf(const RaceJointData& racer) const;
    virtual void OnMaskClick() { CloseSelf(); }
    /// All lanes are there: the buttons answer from now on.
    virtual void OnProItemsLoaded();

private:
    struct Line {
        Owned<LevelProItem> item;
        std::string infoName;
        bool isPlayer;
    };
    Task<> LoadLevelProItems();
    void RefreshRankInfo();

    std::vector<Line> lines;
};

/// The championship so far, with the time that is left.
class ChampionshipProShowUI : public RaceProShowUI {
public:
    void Refresh() override;

private:
    void OnCreate() override;
    Owned<LevelProItem> MakeItem() const override;
    std::string_view ItemTemplate() const override { return "ui/MainMenu/items/ChampionshipShowItem"; }
    float ProgressOf(const RaceJointData& racer) const override { return float(racer.racePro); }
    void OnMaskClick() override;
    void OnProItemsLoaded() override;
    void OnDescriClick();
};

}  // namespace watersort
