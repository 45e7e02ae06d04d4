#pragma once
#include "engine/core/args.h"
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/races/contest.h"
#include "watersort/extras/races/level_pro_item.h"

#include <vector>

namespace watersort {

/// The current state of a race: a lane for each racer, the leader on top. The lanes change places while the screen is
/// open.
class RaceProShowUI : public BaseUI {
public:
    RaceProShowUI() : BaseUI(EUINode::UITip) {}
    void Refresh() override;

protected:
    void OnCreate() override;
    void OpenLater() override;

    virtual Owned<LevelProItem> MakeItem() const { return Owned<LevelProItem>(new LevelProItem()); }
    virtual std::string_view ItemTemplate() const { return "ui/MainMenu/items/LevelProItem"; }
    /// Returns the progress from 0 to 1, or in a championship the number of completed tubes.
    virtual float ProgressOf(const RaceJointData& racer) const;
    virtual void OnMaskClick() { CloseSelf(); }
    /// Called when all lanes are loaded. Binds the buttons.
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

/// The current state of the championship, with the time left.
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
