/*
 * Offers the house of one place for sale while the camera looks at it. The screen stays open until
 * the purchase succeeds or the player closes it, and CloseBefore then releases the camera in
 * either case. `isBuilt` carries the outcome from Build to CloseBefore.
 */
#include "parking/home/village/build_ui.h"

#include "framework/language/lang_module.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tips/tip_text_ui.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/village/model_icon.h"
#include "parking/home/village/places.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/village/build_areas.h"

namespace parking {

void BuildUI::InitializeComponent() {
    icon = Get("icon");
    Free = Get("Free");
    btnClose = Get<Button>("btnClose");
    btnBuild = Get<Button>("btnBuild");
    name = Get<Text>("name");
    cost = Get<Text>("cost");
    outPut = Get<Text>("outPut");
}

void BuildUI::OnCreate() {
    area = GetArg<int>();
    AddClick(btnClose, Delegate<void()>(this, [this] {
                 Sounds::Play(Sound::Close);
                 CloseSelf();
                 // If a lesson has led here, it starts again.
                 Lessons().Prepare();
                 Lessons().OnStepOver();
             }));
    AddClick(btnBuild, Bind<&BuildUI::Build>(this));
    Places::Instance().LookAt(area);
    const DecorateConfig* house = HouseOf(area);
    if (!house) return;
    name->SetWords(LangModule::Get(house->name));
    cost->SetWords(std::to_string(house->price));
    cost->object.SetActive(house->price > 0);
    Free->SetActive(house->price == 0);
    outPut->SetWords("+" + std::to_string(house->output));
    ShowModel(icon, *house);
    // Ignores the amount in the event and compares the whole gold again. With a price of 200, the
    // button is gray at 150 and normal from exactly 200. The call below sets the first state,
    // since the event comes only with later changes.
    const auto showPrice = [this, house](int) { SetGrayByUIMark(btnBuild->object, Player().GetGold() < house->price); };
    showPrice(0);
    Player().onGoldAdded.Add(Delegate<void(int)>(this, showPrice));
}

void BuildUI::Build() {
    // The village decides whether the purchase succeeds, not the colour of the button. On failure
    // the screen stays open, so the player can try again.
    if (!Village().Build(area)) return TipTextUI::Say(LangModule::Get("KELPS_GoldNorEnough"));
    // Has to be set before CloseSelf(), because CloseBefore chooses by it between looking away
    // later and at once.
    isBuilt = true;
    Sounds::Play(Sound::Bought);
    GuideTargets::Tapped(*Get("group").Get());
    Lessons().OnEvent("Area_Production_PartProductComplete");
    CloseSelf();
}

void BuildUI::CloseBefore() {
    Places& places = Places::Instance();
    isBuilt ? places.LookAwayLater() : places.LookAway();
}

}  // namespace parking
