/*
 * Lists the parts of the game for the framework, in two stages. RegisterGame comes first and
 * registers types by name along with the function that builds the scene. That scene creates
 * GameStart, which calls RegisterControllers once the tables can be read, because the controllers
 * work with them. OfferLooks joins the two sides: it asks SkinControl for a decision and opens the
 * matching screen on behalf of LevelControl.
 */
#include "sorting/start/registration.h"

#include "common/kinds.h"
#include "common/statistics/game_statistics.h"
#include "engine/content/content.h"
#include "engine/scene/component_kind.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/screens.h"
#include "framework/screens/ui_module.h"
#include "sorting/base/screens/my_outline.h"
#include "sorting/extras/inserts/insert_ui.h"
#include "sorting/extras/time_challenge/time_challenge_ui.h"
#include "sorting/home/handbook/hand_book_ui.h"
#include "sorting/home/levels/level_ui.h"
#include "sorting/home/restart/restart_ui.h"
#include "sorting/home/settings/setting_ui.h"
#include "sorting/home/settlement/settle_ui.h"
#include "sorting/home/shop/shop_item.h"
#include "sorting/home/shop/shop_ui.h"
#include "sorting/home/shop/tryout_ui.h"
#include "sorting/home/title/fly_ui.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/level/flow/mask_ray_ui.h"
#include "sorting/level/guide/guide_ui.h"
#include "sorting/level/hud/bonus_ui.h"
#include "sorting/level/hud/main_ui.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/ranks/rank_control.h"
#include "sorting/player/skins/skin_control.h"
#include "sorting/start/debug/test_functions.h"
#include "sorting/start/loading_ui.h"
#include "sorting/start/main_scene.h"

namespace sorting {

namespace {

/// An empty screen for experiments.
class GameCollectionTestUI : public BaseUI {};

// Ties each screen class to a name. A new screen needs its line here as well as its class.
void RegisterScreens() {
    Screens::Register<LoadingUI>("LoadingUI");
    Screens::Register<MainUI>("MainUI");
    Screens::Register<GuideUI>("GuideUI");
    Screens::Register<TitleUI>("TitleUI");
    Screens::Register<FlyUI>("FlyUI");
    Screens::Register<RestartUI>("RestartUI");
    Screens::Register<SettleUI>("SettleUI");
    Screens::Register<SettingUI>("SettingUI");
    Screens::Register<LevelUI>("LevelUI");
    Screens::Register<HandBookUI>("HandBookUI");
    Screens::Register<ShopUI>("ShopUI");
    Screens::Register<TryoutUI>("TryoutUI");
    Screens::Register<BonusUI>("BonusUI");
    Screens::Register<MaskRayUI>("MaskRayUI");
    Screens::Register<PreInsertUI>("PreInsertUI");
    Screens::Register<PostInsertUI>("PostInsertUI");
    Screens::Register<TimeChallengeUI>("TimeChallengeUI");
    Screens::Register<ReviveUI>("ReviveUI");
    Screens::Register<GameCollectionTestUI>("GameCollectionTestUI");
}

void RegisterComponents() {
    // Registers the kinds shared with other games; the lines below add those of this game.
    RegisterCommonKinds();
    ComponentKinds::Register<MyOutline>();
    ComponentKinds::Register<SwingMono>();
    ComponentKinds::Register<RankItem>();
    ComponentKinds::Register<RankClimb>();
    ComponentKinds::Register<AutoScroll>();
    ComponentKinds::Register<ShopItem>();
    ComponentKinds::Register<TryoutItem>();
}

// Registers a save manager under the game's name, so all of this game's managers use the same one.
template <class Manager>
void RegisterSave() {
    DataManagerPool::Instance().Register<Manager>(std::string(gameName));
}
// Covers the player's progress, coins, skin offers, statistics and rank. SkinControl reads its
// record through DataManagerPool, so SkinDataManager has to be registered before the controllers
// start.
void RegisterSaveManagers() {
    RegisterSave<LevelDataManager>();
    RegisterSave<ItemManager>();
    RegisterSave<SkinDataManager>();
    RegisterSave<GameStatisticsManager>();
    RegisterSave<RankManager>();
}

/// Opens the try-out or the shop between two levels. Returns false if there is nothing to offer.
bool OfferLooks() {
    // The check does more than answer: it has already applied the looks to try on, or filled the
    // shop's list, when the screen opens. Call it only when an offer may really be shown.
    switch (SkinControl::Instance().CheckTryoutAndShopSkin()) {
        case SkinControl::Offer::Tryout: UIModule::Show<TryoutUI>(); return true;
        case SkinControl::Offer::Shop: UIModule::Show<ShopUI>(); return true;
        default: return false;
    }
}

}  // namespace

void RegisterGame() {
    Content::Instance().Enter("sorting");
    RegisterScreens();
    RegisterComponents();
    RegisterSaveManagers();
    // Passes the function itself, so the scene isn't built until it is loaded.
    Scenes::Register("MineGameMain", BuildMainScene);
}

// Registers the controllers in their starting order, with LevelControl after the rank, skin, move
// and guide controllers.
void RegisterControllers() {
    const auto add = [](IControl& control) {
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(control);
    };
    add(RankControl::Instance());
    add(SkinControl::Instance());
    add(MoveControl::Instance());
    add(GuideControl::Instance());
    add(LevelControl::Instance());
    // Lets LevelControl open the try-out or the shop through a callback, whose result tells it
    // whether a screen was opened.
    LevelControl::Instance().offerLooks = OfferLooks;
    AddTestFunctions();
}

}  // namespace sorting
