#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "engine/ui/image.h"
#include "sorting/sorting.h"

#include <limits>
#include <string>

namespace sorting {

/// One of two panels that scroll behind the window of a surprise offer, one in the window and one above it. After the
/// purchase they stop with the first one in the window.
class AutoScroll : public Component {
public:
    Ref<Image> imgO, imgS;  ///< a thing in its default look, and in another one

    void Spin() { isSpinning = true; }
    /// Stops after some more turns, with these images.
    void Stop(std::string plain, std::string look);

private:
    void Created() override;
    void Step(float seconds) override;
    void ShowPictures(const std::string& plain, const std::string& look) const;
    void ShowAny() const;

    float height = 0, start = 0;
    float way = 0, goal = std::numeric_limits<float>::infinity();  ///< in panel heights; the same for both panels
    bool isSpinning = false;
    std::string lastPlain, lastLook;
};
DESCRIBE(AutoScroll, imgO, imgS)

}  // namespace sorting
