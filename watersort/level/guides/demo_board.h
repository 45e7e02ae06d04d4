#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/board.h"
#include "watersort/level/guides/guide_config.h"
#include "watersort/level/tubes/cup_item_ctrl.h"

#include <vector>

namespace watersort {

/// A small board in a pop-up that demonstrates a feature: it plays a fixed series of pours in an endless loop.
class DemoBoard : public Tracked, public TubeBoard {
public:
    /// Creates the tubes in `stage` and starts the demonstration, at `speed` times the normal speed. `usesTap`: the
    /// bottom taps are open, so that one pour can take the lowest colour.
    DemoBoard(Object& stage, const AnimaGuideConfig& show, bool usesTap, float speed);

    const Tube& TubeOf(const Vessel& cup) const override { return record.Tubes()[cup.Index()]; }
    Object* Area() const override { return stage.Get(); }
    const CupLayout& Layout() const override { return layout; }
    int NextOrder() override { return ++topOrder; }
    int ComEffectId() const override;

private:
    Task<> Play();
    Task<> Pour(Move move);
    void ShowTaps(bool areReady);
    bool IsAtRest() const;

    Board record;
    std::vector<Move> moves;
    Ref<Object> stage;
    CupLayout layout;
    std::vector<Owned<CupItemCtrl>> cups;
    bool usesTap;
    float pause;
    int topOrder = 0;
    TaskScope tasks;
};

}  // namespace watersort
