#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

#include <string>

namespace common {

/// A house in the menu that starts a game when it is tapped. It is dark if the game can't start. If the game's files
/// are damaged, a tap says so.
class EngineMineGameEntry : public Component {
public:
    bool isSelf = false;  ///< uses the button on this object as `m_Button`
    Ref<Button> m_Button;
    std::string mineGameName;

    void EnterGame();

private:
    void Started() override;
    void Darken();
    void TellOfDamage();
};
DESCRIBE(EngineMineGameEntry, isSelf, m_Button, mineGameName)

}  // namespace common
