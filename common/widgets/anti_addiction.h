#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "sdk/services/i_anti_addiction.h"

#include <string>

namespace common {

/// The health notice that Chinese law requires, a line of text that runs through a strip. It is shown once in each run
/// of the application, until a screen closes it.
class AntiAddiction : public Component, public IAntiAddiction {
public:
    Ref<Text> AntiAddictionTxt;

    void InitAntiAddiction(Object& parent, Rect screen, bool isTop, float offsetY) override;
    void ShowAntiAddiction(std::string_view color, std::string_view text) override;
    void CloseAntiAddiction() override;

private:
    void Created() override;
    Task<> Run();

    float width = 0;  ///< width of the strip
    Tween scrolling;
};
DESCRIBE(AntiAddiction, AntiAddictionTxt)

}  // namespace common
