#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

#include <string>

namespace common {

/// A button that starts a game. The house of a game that can't start is dark. If its files are damaged, a tap says so.
class EngineMineGameEntry : public Component {
public:
    bool isSelf = false;  ///< the button is on the same object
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
