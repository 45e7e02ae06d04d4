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
    int addCupGuideShowLevel = 0;  ///< the guide to the extra tube waits for this level
};
DESCRIBE(GuideData, addCupGuideShowLevel)

class GuideManager : public RecordManager<GuideData> {
public:
    GuideManager() : RecordManager("GuideManager") {}
};

/// Shows new players the way, step by step as the table of guides has it. A forced step leaves nothing else to tap than
/// its target, which is drawn above the dark; a gentle one lets a bubble bob over a prop until the next touch.
class GuideControl : public ControlBase<GuideControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override { GuideOver(false); }

    /// Ends the present step, and goes on with the next one if wanted.
    void GuideOver(bool next);

    const GuideConfig* CurGuideConfig() const { return current; }
    bool IsForced() const { return current && current->IsForceGuide == 1; }
    /// What a forced step points at.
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

    /// Above the dark for a while.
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
    int restarts = 0;  ///< of this level, since the last guide that they brought up
};

}  // namespace watersort
