#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "watersort/extras/races/player_race_item.h"

#include <vector>

namespace watersort {

/// A card that introduces a racer before the start. Random heads run through its window until the racer's own head
/// stays.
class PlayerRaceBigItem : public PlayerRaceItem {
public:
    /// Shows a racer after about `reelLength` random heads have passed by. The player's own head is shown at once.
    void Show(const RaceJointData& racer, int reelLength);

private:
    void InitializeComponent() override;
    void Spin(const RaceJointData& racer, int length);
    /// Shows the head with the index `place` in the reel. Between two whole numbers, parts of two heads are visible.
    void StandAt(float place);
    void ShowHead(const Ref<Image>& image, size_t number) const;

    Ref<Object> imgPLayerBg;
    Ref<Image> upper, lower;
    Ref<Text> texName;

    std::vector<std::string> reel;  ///< the heads that pass by, each as "picture;name"
    int shownNumber = -1;
    Tween spinning;
};

}  // namespace watersort
