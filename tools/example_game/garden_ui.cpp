/*
 * Fills the garden screen with a row for each flower in the table and turns taps into calls to
 * GardenControl. A tapped row hands its flower's id to Plant, and after planting or watering
 * Refresh shows the saved gems and flower count.
 */
#include "tools/example_game/garden_ui.h"

#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/sound/ui_audio_manager.h"

namespace example {

namespace {

/// One kind of flower to plant.
class FlowerItem : public BaseItem {
public:
    // Needs an instantiated row. The flower's name serves both as the object's name and as the key
    // of the translated text.
    void Show(const FlowerConfig& flower) {
        sceneObject->name = flower.name;
        Get<Image>("imgPetal")->SetColor(Color::Parse(flower.colour).value_or(Color()));
        Get<Text>("texName")->SetWords(LangModule::Get(flower.name));
        Get<Text>("texPrice")->SetWords(std::to_string(flower.price));
    }
};

}  // namespace

void GardenUI::InitializeComponent() {
    texGems = Get<Text>("texGems");
    texFlowers = Get<Text>("texFlowers");
    texState = Get<Text>("texState");
    btnWater = Get<Button>("btnWater");
    btnLeave = Get<Button>("btnLeave");
    row = Get("row");
    content = Get("content");
}

void GardenUI::OnCreate() {
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, Bind<&GardenUI::OnButton>(this));
    AddClick(btnWater, Bind<&GardenUI::Water>(this));
    AddClick(btnLeave, Bind<&GardenUI::Leave>(this));
    for (const FlowerConfig& flower : TableOf<FlowerConfig>()) {
        auto* item = new FlowerItem();
        // The list takes ownership at once; the plain pointer only serves the lines below.
        rows.emplace_back(item);
        item->Instantiate(*row.Get(), *content.Get());
        item->Show(flower);
        AddClick(item->sceneObject, Bind<&GardenUI::Plant>(this), flower.id);
    }
}

void GardenUI::Refresh() {
    const Garden& garden = GardenControl::Instance().Saved();
    texGems->SetWords(std::to_string(garden.gems));
    texFlowers->SetWords(std::to_string(garden.flowers.size()));
}

void GardenUI::Plant(int id) {
    // Find's result is used directly, so the id must be in the table. The rows guarantee this,
    // since their ids come from there.
    const bool isPlanted = GardenControl::Instance().Plant(*TableOf<FlowerConfig>().Find(id));
    texState->SetWords(LangModule::Get(isPlanted ? "Garden_Planted" : "Garden_Poor"));
    Refresh();
}

void GardenUI::Water() {
    GardenControl::Instance().Water();
    Refresh();
}

// Listens to the general click event, so the handlers of single buttons play no click themselves.
void GardenUI::OnButton(const Args*) {
    constexpr int click = 1001;
    UIAudioManager::Instance().Play(click);
}

void GardenUI::Leave() { GameFrameEntry::BackToGameGameMenu(); }

}  // namespace example
