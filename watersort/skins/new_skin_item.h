#pragma once
#include "framework/screens/base_item.h"
#include "watersort/skins/new_skin_control.h"

namespace watersort {

/// A skin on its page: a tap on one that the player has puts it in use.
class NewSkinItem : public BaseItem {
public:
    void SetData(const NewSkinConfig& newSkin, NewSkinControl& newKind);
    void Refresh() override;
    /// Back to the pool.
    void Recycle();

private:
    void OnCreate() override;
    void Choose();

    const NewSkinConfig* skin = nullptr;
    NewSkinControl* kind = nullptr;
};

}  // namespace watersort
