#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace common {

/// Says that a game can't be begun because its files are damaged. The player may choose another one, or leave.
class DamageNotice : public Component {
    void Created() override;
    void Close();
};
DESCRIBE(DamageNotice)

}  // namespace common
