#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// A skin on its page: a tap on one that the player has puts it in use.
class NewSkinItem : public PooledItem {
public:
    void SetData(const NewSkinConfig& newSkin, NewSkinControl& newKind);
    void Refresh() override;

    /// A finger has touched it.
    Delegate<void(NewSkinItem&)> onPressed;
    /// One that coins can bring was tapped.
    Delegate<void()> onWished;
    /// A completion effect is about to be shown.
    Delegate<void()> onPreview;
    /// How one is won that coins don't buy.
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
