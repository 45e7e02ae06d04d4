#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "watersort/extras/races/player_race_item.h"

#include <vector>

namespace watersort {

/// A racer before the start. Random heads run down through the window until that of the racer stays.
class PlayerRaceBigItem : public PlayerRaceItem {
public:
    /// `reelLength` heads pass by, and the last one stays. For the player, only the player's own head is shown.
    void Show(const RaceJointData& racer, int reelLength);

private:
    void InitializeComponent() override;
    void Spin(const RaceJointData& racer, int length);
    /// Shows a position on the reel. Between two whole numbers, parts of two heads are visible.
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
