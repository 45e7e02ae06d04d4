#pragma once
#include "watersort/level/tubes/cup_item.h"
#include "watersort/level/tubes/vessel.h"

#include <functional>
#include <vector>

namespace watersort {

/// A tube of water on the board. Animates how it is lifted, poured and filled.
class CupItemCtrl : public Vessel {
public:
    CupItemCtrl(TubeBoard& board, int index, const CupLayout::Place& place,
                Owned<CupItem> item = Owned<CupItem>(new CupItem()));
    ~CupItemCtrl() override;

private:
    const Owned<CupItem> item;

public:
    CupItem& view = *item;
    CupItem& View() override { return view; }

    void Lift() override;
    void PutDown() override;
    void PourInto(Vessel& newTarget, const Step& step) override;
    void HurrySources() override;
    void ShowContent() override;

private:
    CupItem::Lip LipOver(const CupItemCtrl& other) const;

    Task<> PourOut(Ref<CupItemCtrl> receiver, Step step);
    Task<> TapOut(Ref<CupItemCtrl> receiver, Step step);
    /// Lets the water of `step` fall into `receiver`, from the position `from` relative to it. Calls `take` in each
    /// frame with the units to remove from this tube.
    Task<> TransferWater(Ref<CupItemCtrl> receiver, Step step, Vec2 from, std::function<void(float units)> take);
    Task<> Receive(Ref<CupItemCtrl> source, Step step, Vec2 from);
    /// Calls `show` in each frame with the progress of a movement, up to 1. `milliseconds` is its duration at the
    /// normal pour speed; a faster pour shortens it.
    Task<> Glide(int milliseconds, std::function<void(float share)> show);

    bool PoursInto(const CupItemCtrl& other) const;
    /// Returns how fast the tube pours, in units of water per second.
    float Flow() const;
    float Speed() const;
    float LeanToPour() const;
    void Reset() override;
    /// Starts the sound of water that falls into the tube, unless it is already playing.
    void PlaySound();
    void StopSound();

    Ref<CupItemCtrl> target;                 ///< the tube that this one pours into
    CupItem::Lip lip = CupItem::Lip::Right;  ///< the lip that it pours over
    std::vector<Ref<CupItemCtrl>> sources;   ///< tubes whose water is on its way to this one
    float speed = 1;                         ///< speed of the current pour, as a factor; taps on the target increase it
    int receiveWaterAudioID = -1, lastStream = 0;
};

}  // namespace watersort
