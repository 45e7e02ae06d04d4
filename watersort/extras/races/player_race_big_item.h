#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "watersort/extras/races/player_race_item.h"

#include <vector>

namespace watersort {

/// A racer before the start. Heads run down through his window until the one stays whom the player will meet.
class PlayerRaceBigItem : public PlayerRaceItem {
public:
    /// `reelLength` heads pass by, the last one stays. The player simply stands there.
    void Show(const RaceJointData& racer, int reelLength);

private:
    void InitializeComponent() override;
    void Spin(const RaceJointData& racer, int length);
    /// A share of a head further down with each tenth.
    void StandAt(float place);
    void ShowHead(const Ref<Image>& image, size_t number) const;

    Ref<Object> imgPLayerBg;
    Ref<Image> upper, lower;
    Ref<Text> texName;

    std::vector<std::string> reel;  ///< "picture;name"
    int shownNumber = -1;
    Tween spinning;
};

}  // namespace watersort
