/*
 * Draws one racer's lane: head, name, place and a flower that moves along the progress bar.
 * InitializeComponent looks up the scene objects by name, so it has to run before SetData. SetData
 * fills in who the racer is and ends with RefreshPro, which can later be called alone when
 * progress or place changes.
 */
#include "watersort/extras/races/level_pro_item.h"

#include "framework/screens/pictures.h"
#include "watersort/base/tables/setting_config.h"

#include <fmt/format.h>

namespace watersort {

void LevelProItem::InitializeComponent() {
    head.SetImages(Get<Image>("Img_country"), Get<Image>("imgFrame"));
    texName = Get<Text>("texName");
    imgNameFlag = Get("imgNameFlag");
    imgFlag = Get("imgFlag");
    imgFirstFlag = Get("imgFirstFlag");
    imgProValue = Get<Image>("imgProValue");
    imgTar = Get<Image>("imgTar");
    Img_rank = Get<Image>("Img_rank");
    texCoinNum = Get<Text>("texCoinNum");
}

void LevelProItem::SetData(const LevelProItemData& data, bool isPlayer) {
    texName->SetWords(data.name);
    ShowOwner(isPlayer);
    if (isPlayer)
        head.ShowPlayer();
    else
        head.ShowRival(data.nameKey, data.imgFrameName);
    RefreshPro(data.proRatio, data.rank);
}

void LevelProItem::ShowOwner(bool isPlayer) { imgNameFlag->SetActive(isPlayer); }

void LevelProItem::RefreshPro(float progress, int rank) {
    constexpr float margin = 2;
    const float travel = imgProValue->transform.Width() - imgFlag->transform.Width();
    SetSprite(Img_rank, fmt::format("rankFlag_{:02}", rank), "CountryFlag");
    imgFirstFlag->SetActive(rank == 1);
    ShowPrize(imgTar, texCoinNum, Setting().raceReward, rank);
    imgProValue->SetFill(progress);
    // With a bar of 500 and a flag of 40, travel is 460: progress 0 gives -2, 0.5 gives 229 and 1
    // gives 460.
    imgFlag->transform.SetAnchoredPosition({(travel + margin) * progress - margin, 0});
    // Has to follow ShowPrize, which switches the picture on again for a place with a prize.
    if (progress >= 1) imgTar->object.SetActive(false);  // the flower has taken its place
}

void LevelProItem::ShowPrize(const Ref<Image>& picture, const Ref<Text>& coins, const std::vector<int>& prizes,
                             int rank) {
    constexpr int last = 3;
    // The size check keeps the index rank - 1 inside the list: with two prizes, place 3 shows
    // none.
    const bool hasPrize = rank >= 1 && rank <= std::min(last, int(prizes.size()));
    picture->object.SetActive(hasPrize);
    if (!hasPrize) return;
    SetSprite(picture, fmt::format("mvx_gkjs_jingb{:02}", rank), "RacePopUI");
    coins->SetWords(std::to_string(prizes[size_t(rank - 1)]));
}

}  // namespace watersort
