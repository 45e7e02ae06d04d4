#pragma once
#include "framework/screens/screen.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// A tile of the shop. Shows a skin, how it is unlocked, and whether it is chosen.
class SkinMallItem : public UIObject {
public:
    void Show(const SkinMallConfig& newRow);
    void ShowChosen(bool isChosen);
    void Dispose() override;

    const SkinMallConfig& Row() const { return *row; }
    /// Called with the number of the skin when the player has chosen it.
    Handlers<int> onChosen;

private:
    void OnCreate() override;
    void OnClick();
    void OfferVideo();
    /// Returns how many of the required levels or challenges are done, or std::nullopt if the skin requires neither.
    std::optional<int> Progress() const;

    const SkinMallConfig* row = nullptr;
};

}  // namespace parking
