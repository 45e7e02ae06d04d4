/*
 * Builds a prop's button from a template and keeps it in step with the prop. Refresh polls the
 * prop, compares the result with what was last shown, and touches the scene only where something
 * differs. Clicks go straight back to the prop, whose changed state then comes back through the
 * next Refresh. The mask image decides whether a tap can reach the button at all.
 */
#include "watersort/level/props/main_fun_prop_item.h"

#include "common/widgets/watched_videos.h"
#include "engine/scene/template.h"
#include "engine/ui/animation.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/player/tips/tip_ui.h"

#include <fmt/format.h>

namespace watersort {

MainFunPropItem::MainFunPropItem(MainFunPropControl& prop, Object& bar) : prop(prop) {
    const std::string_view layout = AdjustToolMono::Instance().LayoutFolder();
    BindObject(Template::Get(fmt::format("ui/{}/items/mainfunpropitem", layout)).Instantiate(&bar));
    sceneObject->name = ToName(prop.propType);
}

void MainFunPropItem::InitializeComponent() {
    // The order must match ItemState, because Refresh uses the state as the index. Slot 0 stands
    // for None and has no element.
    faces = {Ref<Object>(),    Get("btnDirecUseItem"), Get("DirecUseItemGray"),
             Get("objADItem"), Get("ADItemGray"),      Get("btnForceGuide")};
    numbers = {Get<Text>("texItemNum"), Get<Text>("texItemNumGray")};
    objTipGuide = Get("objTipGuide");
    imgMask = Get<Image>("imgMask");
    btnItemAD = Get<UIVideoBtn>("btnItemAD");
}

void MainFunPropItem::OnCreate() {
    ShowTexts();
    // Read once, when the button is created. A prop whose text is empty at this moment keeps its
    // grey button closed to taps.
    explainsWhenGrey = !prop.GetGrayTipStr().empty();
    for (const std::string_view gray : {"DirecUseItemGray", "ADItemGray"}) {
        SetGrey(*Get(gray).Get(), explainsWhenGrey);
        AddClick(Get<Button>(gray), Bind<&MainFunPropItem::OnGrayClick>(this));
    }
    AddClick(Get<Button>("btnDirecUseItem"), Bind<&MainFunPropItem::OnUseClick>(this));
    AddClick(Get<Button>("btnForceGuide"), Bind<&MainFunPropItem::OnForceGuideClick>(this));

    if (prop.itemConfig) btnItemAD->ResetVideoBtnData(prop.itemConfig->VideoID);
    AddWatched(btnItemAD, *this, [&prop = prop](const Ref<MainFunPropItem>&) { prop.UseItemByAD(); });
    Refresh();
    // The exchange clears `isNew`, so a button that is created again later for the same prop
    // doesn't pop up.
    if (std::exchange(prop.isNew, false)) PopUp();
}

/// Lets the button grow, so that the player notices the new prop.
void MainFunPropItem::PopUp() const {
    constexpr float untilBenchComes = .2f, growing = .4f;
    ScaleTo(*sceneObject.Get(), 0, growing).Eased(Ease::OutBack).After(untilBenchComes).From();
}

void MainFunPropItem::ShowTexts() {
    const std::string_view atlas = AdjustToolMono::Instance().MainFunAtlas();
    for (const std::string_view icon : {"imgIcon01", "imgIcon02", "imgIcon03", "imgIcon04", "imgIcon05"})
        SetSpriteNow(Get<Image>(icon), prop.IconName(), atlas, true);
    const int gain = prop.itemConfig ? prop.itemConfig->AddNumByAD : 0;  // 0: the video is for a single use
    for (const std::string_view text : {"texItemADNum", "texItemADNumGray"})
        Get<Text>(text)->SetWords(gain > 0 ? fmt::format("+{}", gain) : "");
    Get<Text>("texTipGuide")->SetWords(prop.GetGuideStr());
    Get<Text>("texItemName")->SetWords(LangModule::Get(prop.NameKey()));
}

// ---- updates

void MainFunPropItem::Refresh() {
    // `shownNumber` starts at -1, so the first number, say 3, appears without an animation. A
    // later change from 3 to 2 plays it.
    if (const int number = prop.CurHaveNum(); number != shownNumber) {
        for (const Ref<Text>& text : numbers) {
            text->SetWords(std::to_string(number));
            if (shownNumber >= 0) text->object.Parent()->Get<Animation>()->Play();
        }
        shownNumber = number;
    }
    if (const ItemState state = prop.State(); state != shownState) {
        CLog::Log(fmt::format("{}进入{}按钮状态", ToName(prop.propType), ToName(state)));
        // None is the state before the first Refresh. Its slot in `faces` is empty and must not be
        // used.
        if (shownState != ItemState::None) faces[size_t(shownState)]->SetActive(false);
        faces[size_t(state)]->SetActive(true);
        shownState = state;
    }
    // Videos that give props can be watched at any time. Everything else waits until no water flows.
    const bool isGray = shownState == ItemState::NormalBtnGray || shownState == ItemState::VideoBtnGray;
    const bool bringsSome = shownState == ItemState::VideoBtn && prop.itemConfig && prop.itemConfig->AddNumByAD != 0;
    // A grey button lets taps through only if it can explain itself. A video that gives props is
    // never masked. The other faces are masked while IsCanClickItem is false, such as during a
    // pour.
    imgMask->takesTaps = isGray ? !explainsWhenGrey : !bringsSome && !prop.IsCanClickItem();
    if (prop.isShowTipGuide != objTipGuide->IsActive()) ShowGuide(prop.isShowTipGuide);
}

void MainFunPropItem::ShowGuide(bool isShown) {
    constexpr float highest = -10, lowest = -30, seconds = .5f;
    // The old movement must end first, or two tweens would move the bubble at once when it is
    // shown again.
    KillTween(bobbing);
    objTipGuide->SetActive(isShown);
    if (!isShown) return;
    objTipGuide->transform.SetAnchoredPosition({0, highest});
    bobbing = MoveYTo(*objTipGuide.Get(), lowest, seconds).Eased(Ease::Linear).Yoyo();
}

// ---- clicks

void MainFunPropItem::OnUseClick() { prop.Use(); }

// UseDirect doesn't check whether the prop can be used, so this relies on the mask set in Refresh.
// The stock stays the same, but 1 prop is reported as spent.
void MainFunPropItem::OnForceGuideClick() { prop.UseDirect(1, true); }

void MainFunPropItem::OnGrayClick() {
    if (const std::string tip = prop.GetGrayTipStr(); !tip.empty()) ShowTips(tip);
}

}  // namespace watersort
