#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "engine/ui/image.h"
#include "sorting/sorting.h"

#include <string>

namespace sorting {

/// One of two panels that turn behind the window of a surprise. When it is bought they stop on it.
class AutoScroll : public Component {
public:
    Ref<Image> imgO, imgS;  ///< a thing as it is, and in another look

    void Spin() { isSpinning = true; }
    /// The first panel comes to rest in the window, with these pictures.
    void Stop(std::string plain, std::string look);

private:
    void Created() override;
    void Step(float seconds) override;
    void ShowPictures(const std::string& plain, const std::string& look) const;
    void ShowAny() const;

    float height = 0, start = 0;
    int turnsLeft = -1;  ///< -1: it turns on and on
    bool isSpinning = false;
    std::string lastPlain, lastLook;
};
DESCRIBE(AutoScroll, imgO, imgS)

}  // namespace sorting
