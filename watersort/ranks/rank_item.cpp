/*
 * Shows one row of a ranking on an object from a pool: rank, name, score, flag and frame.
 * SetData() first prepares the look for the kind of row, then fills in the data. The player's row
 * also listens for changes of the head skin and frame, and Recycle() ends that before it gives the
 * object back.
 */
#include "watersort/ranks/rank_item.h"

#include "engine/ui/alpha_group.h"
#include "framework/screens/pictures.h"
#include "watersort/config/config_mgr.h"
#include "watersort/levels/level_control.h"
#include "watersort/ranks/rank_control.h"
#include "watersort/skins/head_skin_control.h"

namespace watersort {

namespace {
constexpr std::string_view atlas = "CountryFlag";
}

void RankItem::InitializeComponent() {
    texRank = Get<Text>("texRank");
    texPlayerName = Get<Text>("texPlayerName");
    texValue = Get<Text>("texValue");
    imgCountry = Get<Image>("imgCountry");
    imgCountryFram = Get<Image>("imgCountryFram");
    imgPlayerBg = Get("imgPlayerBg");
    imgRankUpShow = Get("imgRankUpShow");
    imgScoreShow = Get("imgScoreShow");
    texRankUp = Get<Text>("texRankUp");
    texScoreUp = Get<Text>("texScoreUp");
}

void RankItem::SetData(const RankItemData& newData, bool isPlayersRow) {
    Prepare(isPlayersRow);
    ShowInfo(newData);
}

// Has to come before ShowInfo(), which chooses its pictures by `isPlayer`. For the player's row
// each call adds two listeners bound to this object, so Recycle() must follow before the row is
// destroyed.
void RankItem::Prepare(bool isPlayersRow) {
    isPlayer = isPlayersRow;
    data = {};
    RefreshLook();
    if (!isPlayer) return;
    HeadSkinControl::Instance().AddRefreshSkinAction(Bind<&RankItem::RefreshHeadIcon>(this));
    HeadFrameSkinControl::Instance().AddRefreshSkinAction(Bind<&RankItem::RefreshHeadFrame>(this));
}

void RankItem::RefreshLook() {
    const Color numbers = isPlayer ? RankControl::playerInfoColor : RankControl::aiInfoColor_R;
    texRank->SetColor(numbers);
    texValue->SetColor(numbers);
    texPlayerName->SetColor(isPlayer ? RankControl::playerInfoColor : RankControl::aiInfoColor_N);
    imgPlayerBg->SetActive(isPlayer);
    // The badges are hidden by their alpha and stay active. A pooled object may still have them
    // visible from its last use.
    for (const Ref<Object>& badge : {imgRankUpShow, imgScoreShow}) badge->Get<AlphaGroup>()->alpha = 0;
}

// Changes the number alone and keeps `data` in agreement with it, so the rank can change without
// filling the row again.
void RankItem::ShowRank(int rank) {
    data.rankIndex = rank;
    texRank->SetWords(std::to_string(rank));
}

void RankItem::ShowInfo(const RankItemData& newData) {
    data = newData;
    ShowRank(data.rankIndex);
    texPlayerName->SetWords(data.name);
    texValue->SetWords(data.score);
    // Other rows take their flag from the data, but the name of the frame is requested anew at
    // each call and isn't stored.
    if (!isPlayer) {
        SetSprite(imgCountry, data.countryN, atlas);
        SetSprite(imgCountryFram, ConfigMgr::Instance().GetAIRandomHeadFrameName(), atlas);
        return;
    }
    RefreshHeadIcon();
    RefreshHeadFrame();
}

void RankItem::RefreshHeadIcon() { SetSprite(imgCountry, RankControl::Instance().GetPlayerImgName(), atlas); }
void RankItem::RefreshHeadFrame() { SetSprite(imgCountryFram, HeadFrameSkinControl::Instance().CurSkinName(), atlas); }

// The listeners go first, since a later skin change would otherwise draw on a row that has no
// object any more.
void RankItem::Recycle() {
    HeadSkinControl::Instance().RemoveRefreshSkinAction(Bind<&RankItem::RefreshHeadIcon>(this));
    HeadFrameSkinControl::Instance().RemoveRefreshSkinAction(Bind<&RankItem::RefreshHeadFrame>(this));
    // Clears the reference while handing the object over, so this row can't touch it once the pool
    // lends it to someone else.
    LevelControl::Instance().normalPool.UnSpawn(std::exchange(sceneObject, nullptr));
}

}  // namespace watersort
