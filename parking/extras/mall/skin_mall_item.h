#pragma once
#include "framework/screens/screen.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// A skin in the shop: how one gets it, and whether it is chosen.
class SkinMallItem : public UIObject {
public:
    void Show(const SkinMallConfig& newRow);
    void ShowChosen(bool isChosen);
    void Dispose() override;

    const SkinMallConfig& Row() const { return *row; }
    /// It can be chosen, and the player has done so.
    Handlers<int> onChosen;

private:
    void OnCreate() override;
    void OnClick();
    void OfferVideo();
    /// The count that opens it, as far as the player has come.
    std::optional<int> Progress() const;

    const SkinMallConfig* row = nullptr;
};

}  // namespace parking
