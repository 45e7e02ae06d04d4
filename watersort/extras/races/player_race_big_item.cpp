/*
 * Introduces a racer with a reel of heads that slows down and stops at the racer's own. Show fills
 * the card through SetData, and for a gardener Spin builds the reel and starts a tween that calls
 * StandAt with a growing place. Two images are enough for a reel of any length, as StandAt gives
 * them new pictures at each whole number.
 */
#include "watersort/extras/races/player_race_big_item.h"

#include "framework/screens/pictures.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/ranks/rivals.h"

#include <algorithm>
#include <cmath>

namespace watersort {

void PlayerRaceBigItem::InitializeComponent() {
    constexpr float frame = 130;  // the window is larger than a head on the track
    PlayerRaceItem::InitializeComponent();
    Get("imgFrame")->transform.SetSize(Vec2(frame));
    imgPLayerBg = Get("imgPLayerBg");
    lower = Get<Image>("Img_country");
    upper = Get<Image>("img_countryTemp01");
    texName = Get<Text>("texName");
}

void PlayerRaceBigItem::Show(const RaceJointData& racer, int reelLength) {
    SetData(racer, false);
    imgPLayerBg->SetActive(racer.isPlayer);
    upper->object.SetActive(!racer.isPlayer);
    texName->SetWords(std::string(racer.Name()));
    if (!racer.isPlayer) Spin(racer, reelLength);
}

/// Starts the reel. The racer's head passes once, another one follows, and then the racer's comes again and stays.
void PlayerRaceBigItem::Spin(const RaceJointData& racer, int length) {
    // At least one random head is needed, because the racer is inserted before the last one. A
    // length of 10 gives 8 random heads and 10 entries, with the racer at indexes 7 and 9.
    reel = RandAIInfo(std::max(length - 2, 1));
    reel.insert(reel.end() - 1, racer.infoName);
    reel.push_back(racer.infoName);
    // Makes StandAt(0) load the pictures of the new reel even if the previous one also stood at 0.
    shownNumber = -1;
    const float way = float(reel.size() - 1);
    const float seconds = way * lower->transform.Height() / float(std::max(Setting().AIRandomSP, 1));
    StandAt(0);
    // OutQuad starts at twice its average speed, so the doubled time lets the reel start at
    // AIRandomSP units per second.
    spinning = Change(*this, 0, way, 2 * seconds, [this](float place) { StandAt(place); }).Eased(Ease::OutQuad);
}

void PlayerRaceBigItem::StandAt(float place) {
    // At place 2.25 and height 100, head 2 stands at -25 and head 3 follows at 75.
    const float height = upper->transform.Height(), down = place - std::floor(place);
    lower->transform.SetAnchoredPosition({0, -down * height});
    upper->transform.SetAnchoredPosition({0, (1 - down) * height});
    if (std::exchange(shownNumber, int(place)) == int(place)) return;
    const auto number = size_t(place);
    ShowHead(lower, number);
    // The last head has no successor, so the index stops at the end of the reel.
    ShowHead(upper, std::min(number + 1, reel.size() - 1));
    texName->SetWords(reel[number].substr(reel[number].find(';') + 1));
}

void PlayerRaceBigItem::ShowHead(const Ref<Image>& image, size_t number) const {
    SetSprite(image, std::string_view(reel[number]).substr(0, reel[number].find(';')), "CountryFlag");
}

}  // namespace watersort
