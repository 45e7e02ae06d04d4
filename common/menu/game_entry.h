#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

#include <string>

namespace common {

/// A button that leads into a game. The house of a game that isn't there is dark and shut.
class EngineMineGameEntry : public Component {
public:
    bool isSelf = false;  ///< the button is on the same object
    Ref<Button> m_Button;
    std::string mineGameName;

    void EnterGame();

private:
    void Started() override;
    void Shut();
};
DESCRIBE(EngineMineGameEntry, isSelf, m_Button, mineGameName)

}  // namespace common
