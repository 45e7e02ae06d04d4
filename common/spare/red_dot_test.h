#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/red_dots/red_dot_module.h"
#include "framework/screens/clicks.h"

namespace common {

/// For testing badges by hand: a click on its object updates one badge, and a button can call ClickUI() to update all
/// badges of a type.
class RedDotTest : public Component {
public:
    Ref<RedDotItemBase> mydoItem;

    void ClickUI() {
        constexpr int triedType = 2;
        GameFrameEntry::GetModule<RedDotModule>().NotifyAll(triedType);
    }

private:
    void Created() override {
        AddClick(Ref<Object>(&object), Delegate<void()>(this, [this] {
                     if (mydoItem) mydoItem->CheckRedDot();
                 }));
    }
};
DESCRIBE(RedDotTest, mydoItem)

}  // namespace common
