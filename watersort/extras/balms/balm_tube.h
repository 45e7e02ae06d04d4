#pragma once
#include "engine/ui/alpha_group.h"
#include "watersort/level/tubes/cup_item.h"
#include "watersort/level/tubes/vessel.h"

namespace watersort {

/// The view of a tube in the lip balm series. A completed tube fades into a lip balm: its tip comes out, then its cap
/// drops on.
class LipStickCupItem : public CupItem {
public:
    std::string_view TemplatePath() const override { return "ui/MainMenu/items/LipStickCupItem"; }

    void ShowCompleted(bool isShown) override;
    void PlayCompletion(int effect) override;
    float CompletionTime() const override;
    void ShowSkin() override {}
    void ShowTap(bool, bool) override {}
    void ShowFilling(bool isFilling) override;
    void Reset() override;

private:
    void InitializeComponent() override;
    /// Blends between the tube (0) and the finished balm (1).
    void SetComAlpha(float balm);

    Ref<AlphaGroup> tube, objCupCom;
    Ref<Object> imgCupComTop, ComLigEff;
    NormalEffect capGlow{1002}, light{1022}, wax{1021};
};

/// Creates and arranges the tubes in levels of the lip balm series.
class BalmKind : public VesselKind {
public:
    bool IsWanted() const override;
    CupLayout LayOut(Vec2 room, const std::vector<int>& lines) const override;
    Owned<Vessel> Make(TubeBoard& board, int index, const CupLayout::Place& place) const override;
    int TubeSkin() const override { return 1001; }
};

}  // namespace watersort
