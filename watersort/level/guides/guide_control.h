#pragma once
#include "engine/core/describe.h"
#include "engine/ui/canvas.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "watersort/level/guides/guide_config.h"
#include "watersort/player/items/item_config.h"

#include <string>
#include <vector>

namespace watersort {

class Vessel;
class MainFunPropControl;

struct GuideData {
    int addCupGuideShowLevel = 0;  ///< level to which the guide for the extra tube was postponed; 0: not postponed
};
DESCRIBE(GuideData, addCupGuideShowLevel)

class GuideManager : public RecordManager<GuideData> {
public:
    GuideManager() : RecordManager("GuideManager") {}
};

/// Guides new players, step by step as defined in the table of guides. During a forced step only the target can be
/// tapped, and everything else is dark. Other steps show a bubble over a prop until the next touch.
class GuideControl : public ControlBase<GuideControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override { GuideOver(false); }

    /// Ends the current step. With `next`, starts the following one.
    void GuideOver(bool next);

    const GuideConfig* CurGuideConfig() const { return current; }
    bool IsForced() const { return current && current->IsForceGuide == 1; }
    /// Returns the tube or button that must be tapped in a forced step, or nullptr if there is none.
    Object* Target() const { return target.Get(); }

private:
    void OnLevelStart();
    void OnLevelOver();
    void OnRestarted();
    void OnCupTapped(Vessel& cup);
    void OnCupAdded();
    bool CheckGuide(GuideStart start, int step, int value, ItemType item);
    bool IsDue(const GuideConfig& guide, int value) const;
    bool IsAddCupDue(const GuideConfig& guide, int level) const;
    void StartGuide(const GuideConfig& guide);
    Object* FindTarget(const GuideConfig& guide) const;
    void OnTouch(float x, float y);

    /// An object that is drawn in front of the dark cover, and the canvas settings to restore afterwards.
    struct Raised {
        Ref<Canvas> canvas;
        bool isAdded = false;
        SortingLayer layer;
        int order = 0;
    };
    void Raise(Object& object);
    void LowerAll();

    const GuideConfig* current = nullptr;
    Ref<Object> target;
    std::vector<Raised> raised;
    double idleTime = 0;
    int restarts = 0;  ///< restarts of the current level since they last triggered a guide
};

}  // namespace watersort
