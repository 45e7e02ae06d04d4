#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// A skin on its page: a tap on one that the player has puts it in use.
class NewSkinItem : public PooledItem {
public:
    void SetData(const NewSkinConfig& newSkin, NewSkinControl& newKind);
    void Refresh() override;

private:
    void OnCreate() override;
    void Choose();

    const NewSkinConfig* skin = nullptr;
    NewSkinControl* kind = nullptr;
};

}  // namespace watersort
