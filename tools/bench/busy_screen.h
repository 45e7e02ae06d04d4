#pragma once
#include "engine/core/session.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <vector>

namespace bench {

/// A screen with far more on it than any real one: 2,000 images from four atlases, 300 texts, 15 masked lists.
class BusyScreen {
public:
    BusyScreen();

    /// Makes 200 of the images swing forever.
    void Swing();
    /// Runs one frame with the same steps as the application.
    void RunFrame();

    static constexpr int lists = 15, pictures = 2000, texts = 300, swinging = 200;

private:
    void FillList(engine::Object& list, int index);

    std::vector<engine::SpritePtr> sprites;
    std::vector<engine::Object*> pictureObjects;
};

}  // namespace bench
