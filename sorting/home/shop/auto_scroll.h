#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "engine/ui/image.h"
#include "sorting/sorting.h"

#include <limits>
#include <string>

namespace sorting {

/// One of two panels that scroll through a surprise offer in turn, like a reel, with random skins. After the purchase,
/// the first of them stops in view and shows the skin that was bought. Both must be started and stopped together.
class AutoScroll : public Component {
public:
    Ref<Image> imgO, imgS;  ///< a thing with its default skin, and with another one

    void Spin() { isSpinning = true; }
    /// Lets the panel scroll on for a moment, and then stop with these images: the default skin and the new one.
    void Stop(std::string plain, std::string look);

private:
    void Created() override;
    void Step(float seconds) override;
    void ShowPictures(const std::string& plain, const std::string& look) const;
    void ShowAny() const;

    float height = 0, start = 0;
    float way = 0, goal = std::numeric_limits<float>::infinity();  ///< distance scrolled and its end, in panel heights
    bool isSpinning = false;
    std::string lastPlain, lastLook;
};
DESCRIBE(AutoScroll, imgO, imgS)

}  // namespace sorting
