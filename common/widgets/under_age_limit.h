#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

#include <string>
#include <vector>

namespace common {

/// The badge with the recommended minimum age. It is hidden if the platform names none.
class UnderAgeLimitLevel : public Component {
public:
    Ref<Button> m_button;           ///< by default the button on this object
    std::vector<std::string> imgs;  ///< images for 8, 12 and 16 years

private:
    void Started() override;
    static void OnClickBtn();
};
DESCRIBE(UnderAgeLimitLevel, m_button, imgs)

}  // namespace common
