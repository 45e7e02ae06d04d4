/*
 * Shows the looks of things, the closets and the rooms in three tabs, and saves what the player
 * picks. The blocks of things are built once in OnCreate, and each tile is remembered in tiles, so
 * that ShowLooks can mark it again after a choice. Closets and rooms are drawn by dynamic lists,
 * which ShowTab fills and WearSkin refreshes. A click on something that the player doesn't own
 * only plays a sound and shows a hint.
 */
#include "sorting/home/handbook/hand_book_ui.h"

#include "common/base/button_extension.h"
#include "common/tables/table.h"
#include "common/widgets/dynamic_list.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/reports/report_control.h"
#include "sorting/player/skins/skin_config.h"
#include "sorting/player/skins/skin_control.h"

namespace sorting {

namespace {

/// Returns the number under which a look is saved: 0 for the one that everybody has.
int Recorded(int look) {
    const ShopItemConfig& row = *TableOf<ShopItemConfig>().Find(look);
    const ItemSkinConfig* kind = TableOf<ItemSkinConfig>().Find(row.skinNumber);
    // The first look in itemNumber is the common one. If a kind has itemNumber {101, 102}, look
    // 101 gives 0 and look 205 gives 205. A look without a row for its kind keeps its own id.
    return kind && !kind->itemNumber.empty() && kind->itemNumber[0] == look ? 0 : look;
}

void SayWhereFrom() {
    AudioHelp::Play(Sound::Refused);
    SDKToolManager::ShowToast(LangModule::Get("Shed_LookTip"));
}

}  // namespace

void HandBookUI::OnCreate() {
    const auto click = [this](const char* name, auto action) { AddClick(Get<Button>(name), {this, action}); };
    click("btnBack", [this] { CloseSelf(); });
    click("BtnItemOff", [this] { ShowTab("Item"); });
    click("BtnClosetOff", [this] { ShowTab("Closet"); });
    click("BtnSceneOff", [this] { ShowTab("Scene"); });
    BuildItemBlocks();
    ShowTab("Item");
    ReportControl::Report_archive_enter();
}

/// Arranges the list only now, because the heights of the blocks were not known before.
void HandBookUI::OpenLater() {
    Get("ItemTypeContent")->ArrangeContent();
    Get<Scroll>("objItems")->SetPosition({0, 1});
}

// Fills both lists of skins again whichever tab is chosen. The tiles of things aren't touched
// here, as WearLook updates them itself.
void HandBookUI::ShowTab(const char* tab) {
    Get<StateComponent>("State")->SetState(tab);
    ShowSkins("ClosetDL", SceneSkinType::Closet);
    ShowSkins("SceneDL", SceneSkinType::Room);
}

// ---- things

void HandBookUI::BuildItemBlocks() {
    // Collects the common looks of the kinds that share the last block.
    std::vector<int> others;
    for (const ItemSkinConfig& kind : TableOf<ItemSkinConfig>()) {
        std::vector<int> looks;
        // Only the first look of itemNumber gets a tile. With itemNumber {101, 102} and SkinNumber
        // {205, 206}, the block shows 101, 205 and 206.
        if (!kind.itemNumber.empty()) looks.push_back(kind.itemNumber.front());  // the one that everybody has
        if (kind.isOthers == 1) {
            // Such a kind adds just its common look to the shared block; its SkinNumber list isn't
            // shown.
            others.insert(others.end(), looks.begin(), looks.end());
            continue;
        }
        looks.insert(looks.end(), kind.SkinNumber.begin(), kind.SkinNumber.end());
        if (!looks.empty()) AddBlock(LangModule::Get(kind.TypeLang), looks);
    }
    if (!others.empty()) AddBlock(LangModule::Get("Others"), others);
    // Has to follow the last AddBlock, because it marks only the tiles that are already in the
    // list.
    ShowLooks();
}

void HandBookUI::AddBlock(const std::string& title, const std::vector<int>& looks) {
    Object& content = *Get("ItemTypeContent").Get();
    const Object::ArrangeLater later(content);
    Object& block = Get("SkinBlockItem")->Copy(&content);
    // Names are looked up in the copy, not in the screen, because each block has its own txtType,
    // SkinItem and ContentGrid.
    const OutletObjects parts(&block);
    parts.GetComponen<Text>("txtType")->SetWords(title);
    for (const int look : looks) AddLook(block, look);
}

void HandBookUI::AddLook(Object& block, int look) {
    const OutletObjects parts(&block);
    Object& tile = parts.GetObject("SkinItem")->Copy(parts.GetObject("ContentGrid"));
    const OutletObjects own(&tile);
    const ShopItemConfig& row = *TableOf<ShopItemConfig>().Find(look);
    SetSprite(own.GetComponen<Image>("Icon"), row.ImgPath, "ItemIcon");
    // Keeps the kind next to the look, because saved skins are found by kind, and keeps the state
    // so that ShowLooks needn't search for it.
    tiles.push_back({look, row.skinNumber, own.GetComponen<StateComponent>("State")});
    AddClick(Ref<Button>(own.GetComponen<Button>("BtnSelect")), {this, [this, look] { WearLook(look); }});
}

// Compares saved numbers, not looks. A kind without a saved entry counts as 0, which marks its
// common look as worn. If 205 is saved, look 205 becomes "OnSelect", while the common look becomes
// "DeSelect" without a check of ownership, as its number is 0.
void HandBookUI::ShowLooks() {
    for (const Tile& tile : tiles) {
        const auto found = Progress().skins.find(std::to_string(tile.group));
        const int recorded = Recorded(tile.look);
        int worn = 0;
        if (found != Progress().skins.end())
            worn = found->second.tempSkinId != 0 ? found->second.tempBackSkinId : found->second.itemId;
        tile.state->SetState(worn == recorded                                   ? "OnSelect"
                             : recorded == 0 || SkinControl::IsOwned(tile.look) ? "DeSelect"
                                                                                : "Lock");
    }
}

// Puts on a look for good, which also ends the temporary use of another one. The common look skips
// the check of ownership.
void HandBookUI::WearLook(int look) {
    const int recorded = Recorded(look);
    if (recorded != 0 && !SkinControl::IsOwned(look)) return SayWhereFrom();
    const ShopItemConfig& row = *TableOf<ShopItemConfig>().Find(look);
    SkinData& skin = SkinControl::SkinOf(row.skinNumber);
    // Both fields get the new number and tempSkinId is cleared, so ShowLooks finds the same choice
    // whichever of them it reads.
    skin.itemId = skin.tempBackSkinId = recorded;
    skin.tempSkinId = 0;
    // The board gets the model of the look itself, since the saved number may be 0. Without a
    // board, the choice is only saved.
    if (ClosetBoard* board = MoveControl::Instance().Board()) board->Dress(row.skinNumber, row.ResPath);
    DataManagerPool::Instance().SaveSoon();
    ShowLooks();
}

// ---- closets and rooms

void HandBookUI::ShowSkins(const char* name, SceneSkinType type) {
    std::vector<const SceneSkinConfig*> rows;
    for (const SceneSkinConfig& row : TableOf<SceneSkinConfig>())
        if (row.Is(type)) rows.push_back(&row);
    // The callback holds its own copy of the row pointers, so it doesn't depend on the local list.
    // It reads the worn skin anew on each call, so a tile drawn after WearSkin shows the new
    // choice.
    Get<DynamicList>(name)->Show<UIObject>(int(rows.size()), [this, rows, type](UIObject& tile, int index) {
        const SceneSkinConfig& row = *rows[size_t(index)];
        SetSprite(tile.Get<Image>("Icon"), row.ImgPath, row.AtlasName);
        const int worn = type == SceneSkinType::Room ? Progress().sceneSkin : Progress().closetSkin;
        tile.Get<StateComponent>("State")->SetState(row.id == worn                 ? "OnSelect"
                                                    : SkinControl::IsOwned(row.id) ? "DeSelect"
                                                                                   : "Lock");
        // Captures the id by value, since the click comes long after the reference to the row is
        // gone.
        AddRemoveListener(tile.Get<Button>("BtnSelect")->clicked,
                          {this, [this, id = row.id, type] { WearSkin(id, type); }});
    });
}

void HandBookUI::WearSkin(int skin, SceneSkinType type) {
    if (!SkinControl::IsOwned(skin)) return SayWhereFrom();
    AudioHelp::PlayClickAudio();
    const bool isRoom = type == SceneSkinType::Room;
    (isRoom ? Progress().sceneSkin : Progress().closetSkin) = skin;
    // These calls take no id, so the choice must be stored in the progress before them.
    isRoom ? LevelControl::Instance().SetSceneSkin() : LevelControl::Instance().SetClosetSkin();
    DataManagerPool::Instance().SaveSoon();
    // Only the list with the changed skin needs new marks.
    Get<DynamicList>(isRoom ? "SceneDL" : "ClosetDL")->Refresh();
}

}  // namespace sorting
