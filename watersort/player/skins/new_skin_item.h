#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// A skin on the skin screen. A tap uses it, if the player has it.
class NewSkinItem : public PooledItem {
public:
    void SetData(const NewSkinConfig& newSkin, NewSkinControl& newKind);
    void Refresh() override;

    /// Called when the item is touched.
    Delegate<void(NewSkinItem&)> onPressed;
    /// Called when the player taps a skin that can still be bought with coins.
    Delegate<void()> onWished;
    /// Called before the preview of a completion effect opens.
    Delegate<void()> onPreview;
    /// Shows or hides the hint how to win a skin that can't be bought.
    void ShowHint(bool isShown);

private:
    void OnCreate() override;
    void ShowKind() const;
    void Choose();
    void Preview();

    const NewSkinConfig* skin = nullptr;
    NewSkinControl* kind = nullptr;
};

}  // namespace watersort
