#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace common {

/// Tells the player that a game can't start because its files are damaged. The player can choose another game or quit.
class DamageNotice : public Component {
    void Created() override;
    void Close();
};
DESCRIBE(DamageNotice)

}  // namespace common
