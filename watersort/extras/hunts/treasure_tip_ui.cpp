/*
 * Shows one of three notices about a treasure hunt, chosen by the BoxTip it is opened with.
 * OnCreate() turns on the matching panel and fills in picture and texts, and OpenLater() lets the
 * picture grow and connects the buttons. The buttons hand over to the hunt or to the gift screen
 * and close the notice.
 */
#include "watersort/extras/hunts/treasure_tip_ui.h"

#include "common/widgets/banner.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/home/presents/gift_get_ui.h"

namespace watersort {

namespace {
struct Tip {
    std::string_view panel, picture;
};
Tip TipOf(BoxTip tip) {
    switch (tip) {
        case BoxTip::BoxFind: return {"objBoxTip", "chest-found"};
        case BoxTip::FindKey: return {"objFindKey", "key"};
        // Stands for LoseKey. The picture comes from the current hunt, so each kind of hunt can
        // show its own loss.
        default: return {"objLoseKey", Hunt::Current()->LossTip().picture};
    }
}
}  // namespace

void TreasureTipUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    const Tip tip = TipOf(GetArg<BoxTip>(0));
    Get(tip.panel)->SetActive(true);
    const Ref<Image> picture = Get<Image>("imgIcon");
    SetSprite(picture, tip.picture, "", true);
    picture->SetEnabled(true);
    picture->SetAlpha(1);
    Get<Text>("texTime")->SetWords(GetMinSecStr(Setting().BoxKeyTime, true));
    // This text is filled in for every tip, so a current hunt must exist even when a box or key
    // was found.
    Get<Text>("texLoseTip")->SetWords(LangModule::Get(Hunt::Current()->LossTip().words));
}

void TreasureTipUI::OpenLater() {
    constexpr float growing = .3f;
    // From() turns the motion round: the picture starts at size 0 and grows to its own size.
    ScaleTo(*Get("imgIcon").Get(), 0, growing).From().Eased(Ease::OutBack);
    AddClick(Get<Button>("btnFindKey"), Bind<&TreasureTipUI::OnFindKeyClick>(this));
    AddClick(Get<Button>("btnOpenKey"), Bind<&TreasureTipUI::OnOpenKeyClick>(this));
    AddClick(Get<Button>("btnLoseKey"), Bind<&TreasureTipUI::OnLoseKeyClick>(this));
}

void TreasureTipUI::OnFindKeyClick() {
    TreasureLevelCtrl::Current()->GoForKey();
    CloseSelf();
}

void TreasureTipUI::OnOpenKeyClick() {
    CloseSelf();
    UIModule::Show<GiftGetUI>(GiftGetType::TreaseBoxLevel);
}

void TreasureTipUI::OnLoseKeyClick() {
    // Goes through Hunt and not TreasureLevelCtrl, since the hunt itself decides what follows a
    // loss.
    Hunt::Current()->OnLossSeen();
    CloseSelf();
}

}  // namespace watersort
