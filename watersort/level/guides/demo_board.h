#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/board.h"
#include "watersort/level/guides/guide_config.h"
#include "watersort/level/tubes/cup_item_ctrl.h"

#include <vector>

namespace watersort {

/// A small board in a pop-up that plays by itself, to show how something is done. It repeats its steps forever.
class DemoBoard : public Tracked, public TubeBoard {
public:
    /// Fills the width of the stage. With `usesTap` the water leaves through the tap.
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
