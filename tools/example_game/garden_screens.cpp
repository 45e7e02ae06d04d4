/*
 * Runs the garden screen, its pop-ups and the menu, joining widgets from templates to the rules in
 * GardenControl. A tap on the garden changes the purse first, then brings words, sound or effects,
 * and Refresh copies the purse into the counters. Watering differs: its counters wait until coins
 * arrive. The pop-ups are opened through UIModule, and the hint is told which button to point at
 * by an argument. RegisterScreens must have run before any of them is shown.
 */
#include "tools/example_game/garden_screens.h"

#include "engine/scene/template.h"
#include "framework/effects/effect_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "framework/sound/ui_audio_manager.h"
#include "framework/tables/config_read.h"
#include "tools/example_game/evening_screen.h"

namespace example {

namespace {
constexpr int plantedSound = 1104, refusedSound = 1107, coinSound = 1101;
constexpr int sprouting = 1015, flyingCoins = 1040;
}  // namespace

// ---- the garden

void GardenUI::InitializeComponent() {
    texGold = Get<Text>("texGold");
    texFlowers = Get<Text>("texFlowers");
    texState = Get<Text>("texState");
    btnPlant = Get<Button>("btnPlant");
    btnWater = Get<Button>("btnWater");
    btnColours = Get<Button>("btnColours");
    btnHint = Get<Button>("btnHint");
    btnEvening = Get<Button>("btnEvening");
    imgGold = Get<Image>("imgGold");
    btnLeave = Get<Button>("btnLeave");
}

void GardenUI::OnCreate() {
    AddClick(btnPlant, Bind<&GardenUI::Plant>(this));
    AddClick(btnWater, Bind<&GardenUI::Water>(this));
    AddClick(btnColours, Bind<&GardenUI::ShowColours>(this));
    AddClick(btnHint, Bind<&GardenUI::ShowHint>(this));
    AddClick(btnEvening, Bind<&GardenUI::ShowEvening>(this));
    AddClick(btnLeave, Bind<&GardenUI::Leave>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::GamePause, Bind<&GardenUI::Paused>(this));
}

void GardenUI::Refresh() {
    const Purse& purse = GardenControl::Instance().State();
    texGold->SetWords(std::to_string(purse.gold));
    texFlowers->SetWords(std::to_string(purse.flowers));
    // The plant button flashes only while the gold covers the price, so at 4 gold it rests and at
    // 5 it flashes.
    SetFlash(btnPlant->object, purse.gold >= GardenControl::price);
}

void GardenUI::Plant() {
    const bool isPlanted = GardenControl::Instance().Plant();
    texState->SetWords(isPlanted ? "A new flower" : "Not enough gold");
    UIAudioManager::Instance().Play(isPlanted ? plantedSound : refusedSound);
    if (isPlanted) EffectModule::Show(sprouting, {.position = {0, -480, 0}, .parent = sceneObject.Get()});
    // Any attempt to plant, even a refused one, ends the hint that points at this button.
    UIModule::Close<HintUI>();
    Refresh();
}

// The purse grows at once, but the counter is left alone until CoinArrived. With 10 gold and 3
// flowers the purse already holds 16 while the screen still shows 10.
void GardenUI::Water() {
    const int before = GardenControl::Instance().State().gold;
    GardenControl::Instance().Water();
    // Equal amounts mean there was no flower to pay, so no coins fly.
    if (GardenControl::Instance().State().gold == before) return;
    EffectModule::Show(flyingCoins, {.position = btnWater->transform.Position(),
                                     .target = imgGold->transform.WorldPosition(),
                                     .parent = sceneObject.Get(),
                                     .arrived = Bind<&GardenUI::CoinArrived>(this)});
}

void GardenUI::CoinArrived() {
    UIAudioManager::Instance().Play(coinSound);
    // Another coin can arrive while the icon is still bouncing. Stopping that tween and restoring
    // scale 1 keeps the next punch from starting at a half-grown size and leaving the icon there.
    StopTweensOf(imgGold->object);
    imgGold->transform.SetScale(1);
    PunchScale(imgGold->object, .12f, .2f, 1, 0);
    Refresh();
}

void GardenUI::ShowColours() { UIModule::Show<ColoursUI>(); }
void GardenUI::ShowHint() { UIModule::Show<HintUI>(btnPlant.Get()); }
void GardenUI::ShowEvening() { UIModule::Show<EveningUI>(); }
void GardenUI::Leave() { GameFrameEntry::BackToGameGameMenu(); }
void GardenUI::Paused(const Args* args) { texState->SetWords(args->Get<bool>(0) ? "Paused" : "Welcome back"); }

// ---- the colours

void ColourItem::SetData(const ColourRow& colour) {
    sceneObject->name = "row" + colour.colorEn;
    Get<Text>("texName")->SetWords(colour.colorEn);
    Get<Image>("imgDrop")->SetColor(Color::Parse(colour.colorName).value_or(Color()));
}

void ColoursUI::InitializeComponent() {
    obj = Get("obj");
    dim = Get("dim");
    rowModel = Get("row");
    content = Get("content");
    btnExit = Get<Button>("btnExit");
    texPicked = Get<Text>("texPicked");
}

void ColoursUI::OnCreate() { FillList(); }

void ColoursUI::FillList() {
    for (const ColourRow& colour : ConfigRead::Rows<ColourRow>("WaterColorConfig")) {
        // Held by pointer, so an item keeps its address when the vector grows with later rows.
        ColourItem& row = *rows.emplace_back(std::make_unique<ColourItem>());
        row.Instantiate(*rowModel.Get(), *content.Get());
        row.SetData(colour);
        // The colour's name is bound to the tap and comes back as the argument of Pick.
        AddClick(row.sceneObject, Bind<&ColoursUI::Pick>(this), colour.colorEn);
    }
}

// Only the panel's scaling is awaited. The fade of the dimmed background runs beside it, and its
// .16 seconds don't hold up the opening.
Task<> ColoursUI::OpenAnimCustomize() {
    FadeTo(*dim.Get(), 0, .16f).From();
    co_await UIAnim(obj, EUIAnim::ScaleIn);
}

Task<> ColoursUI::CloseAnimCustomize() {
    FadeTo(*dim.Get(), 0, .2f);
    co_await UIAnim(obj, EUIAnim::ScaleOut);
}

// The exit button is bound here and not in OnCreate, so it does nothing until this step of the
// opening.
void ColoursUI::OpenLater() { AddClick(btnExit, Bind<&ColoursUI::CloseSelf>(this)); }
void ColoursUI::Pick(std::string colour) { texPicked->SetWords(colour + " it is"); }

// ---- the hint

void HintUI::OnCreate() {
    const auto* target = GetArg<Button*>();
    if (!target) return CloseSelf();
    const Ref<Object> hole = Get("hole");
    hole->transform.SetWorldPosition(target->transform.WorldPosition());
    // Adds 48 to the button's size as a margin: the plant button, 620 wide, gets a hole 668 wide.
    hole->transform.SetSize(target->transform.Size() + Vec2(48));
}

// ---- the menu

namespace {
class MenuScreen : public Component {
    void Created() override {
        Object& screen = Template::Get("ui/Example/MenuUI").Instantiate(&object);
        screen.FindBelow("btnPlay")->Get<Button>()->clicked.Add(Bind<&MenuScreen::Play>(this));
        TransitionAnima::Instance().Show();
    }
    void Play() { GameFrameEntry::StartGame("Garden"); }
};
}  // namespace

void ShowMenu() {
    Canvas& canvas = Canvas::CreateRoot("Menu");
    canvas.object.Get<CanvasScaler>()->showsAll = true;
    canvas.object.Add<MenuScreen>();
}

// Each name equals that of a template in garden_templates.cpp without its leading "ui/", so the
// two have to change together.
void RegisterScreens() {
    Screens::Register<GardenUI>("Example/GardenUI");
    Screens::Register<ColoursUI>("Example/ColoursUI");
    Screens::Register<EveningUI>("Example/EveningUI");
    Screens::Register<HintUI>("Example/HintUI");
}

}  // namespace example
