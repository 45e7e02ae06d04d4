#pragma once
#include "watersort/level/tubes/cup_item.h"
#include "watersort/level/tubes/vessel.h"

#include <functional>
#include <vector>

namespace watersort {

/// One tube of the board, with water in it.
class CupItemCtrl : public Vessel {
public:
    CupItemCtrl(CupTable& board, int index, const CupLayout::Place& place,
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
    /// Lets the step's water go, which falls from that place over the receiver. `take` removes it here, drop by drop.
    Task<> HandOver(Ref<CupItemCtrl> receiver, Step step, Vec2 from, std::function<void(float units)> take);
    Task<> Receive(Ref<CupItemCtrl> source, Step step, Vec2 from);
    /// Calls `show` with growing shares up to 1. The pour's speed shortens the time.
    Task<> Glide(int milliseconds, std::function<void(float share)> show);

    bool PoursInto(const CupItemCtrl& other) const;
    /// In units a second.
    float Flow() const;
    float Speed() const;
    float LeanToPour() const;
    void Reset() override;
    /// Of the water that falls into it.
    void PlaySound();
    void StopSound();

    Ref<CupItemCtrl> target;                 ///< into which it pours
    CupItem::Lip lip = CupItem::Lip::Right;  ///< over which it does
    std::vector<Ref<CupItemCtrl>> sources;   ///< whose water is on its way here
    float speed = 1;                         ///< of its pour; taps on the target add to it
    int receiveWaterAudioID = -1, lastStream = 0;
};

}  // namespace watersort
