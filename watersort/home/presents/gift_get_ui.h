#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "framework/screens/base_ui.h"
#include "watersort/home/presents/get_gift_item.h"

#include <vector>

namespace watersort {

/// Opens a gift or a treasure box with three rewards. A gift can be opened a second time, for a video. The screen is
/// opened with a GiftGetType.
class GiftGetUI : public BaseUI {
public:
    GiftGetUI() : BaseUI(EUINode::UIAlert) {}
    void Refresh() override;

private:
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    bool IsBox() const;
    void ShowClosed() const;
    void PlaceAboveBanner() const;

    void OnOpenClick();
    void ShowGifts();
    Task<> SpreadCards();
    void OnOpenedAgain();

    std::vector<Owned<GetGiftItem>> cards;
    TaskScope spreading;
};

}  // namespace watersort
