#pragma once
#include "engine/core/session.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <vector>

namespace bench {

/// A screen with far more on it than any real one: 2,000 pictures of four atlases, 300 texts, 15 lists with an edge.
class BusyScreen {
public:
    BusyScreen();

    /// Lets 200 of the pictures swing for ever.
    void Swing();
    /// One frame as the application runs it.
    void RunFrame();

    static constexpr int lists = 15, pictures = 2000, texts = 300, swinging = 200;

private:
    void FillList(engine::Object& list, int index);

    std::vector<engine::SpritePtr> sprites;
    std::vector<engine::Object*> pictureObjects;
};

}  // namespace bench
