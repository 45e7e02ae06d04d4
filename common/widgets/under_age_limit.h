#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

#include <string>
#include <vector>

namespace common {

/// The badge with the age from which the application is recommended. Where the platform names none there is no badge.
class UnderAgeLimitLevel : public Component {
public:
    Ref<Button> m_button;           ///< the button on its own object, if nobody says otherwise
    std::vector<std::string> imgs;  ///< pictures for 8, 12 and 16 years

private:
    void Started() override;
    static void OnClickBtn();
};
DESCRIBE(UnderAgeLimitLevel, m_button, imgs)

}  // namespace common
