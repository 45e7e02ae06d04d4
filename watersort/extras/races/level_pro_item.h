#pragma once
#include "engine/ui/text.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/races/racer_head.h"

#include <string>
#include <vector>

namespace watersort {

/// What a LevelProItem shows of a racer: the place, the head with its frame, the name and the progress.
struct LevelProItemData {
    int rank = 0;
    std::string nameKey, name;  ///< name of the head's image, and the racer's name
    float proRatio = 0;         ///< progress from 0 to 1; in a championship the number of completed tubes
    std::string imgFrameName;
};

/// A racer's lane on the screen of a race: a flower rolls towards the finish, where the first three find coins.
class LevelProItem : public PooledItem {
public:
    void SetData(const LevelProItemData& data, bool isPlayer);
    virtual void RefreshPro(float progress, int rank);

protected:
    void InitializeComponent() override;
    virtual void ShowOwner(bool isPlayer);
    /// Shows the coins for the place `rank`, or hides them if there are none.
    static void ShowPrize(const Ref<Image>& picture, const Ref<Text>& coins, const std::vector<int>& prizes, int rank);

    RacerHead head;
    Ref<Text> texName;

private:
    Ref<Object> imgNameFlag, imgFlag, imgFirstFlag;
    Ref<Image> imgProValue, imgTar, Img_rank;
    Ref<Text> texCoinNum;
};

}  // namespace watersort
