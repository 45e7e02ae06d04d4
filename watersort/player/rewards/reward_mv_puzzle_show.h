#pragma once
#include "engine/core/delegate.h"
#include "engine/core/describe.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/watersort.h"

#include <functional>
#include <string>

namespace watersort {

/// Something that the player has collected: a season's picture, a month's trophy.
struct CollectedThing {
    std::function<void(const Ref<RawImage>&)> showPicture;
    Vec2 size{180, 164};  ///< size of the picture in UI units
    std::string name;     ///< name below the picture; empty: none is shown
    std::string time;     ///< text that says when it was won
    Delegate<void()> onPressed;
};

/// Shows a collected thing on a shelf.
class RewardMvPuzzleShow : public Component {
public:
    Ref<RawImage> imgMvpuzzleIcon;
    Ref<Text> texMvpuzzleName, texGetTime;
    Ref<Object> objPlat;

    /// Shows a collected thing. `bringsShelf`: also shows the shelf, which each row needs only once.
    void SetData(const CollectedThing& thing, bool bringsShelf);
};
DESCRIBE(RewardMvPuzzleShow, imgMvpuzzleIcon, texMvpuzzleName, texGetTime, objPlat)

}  // namespace watersort
