#pragma once
#include "framework/modules/game_frame_module.h"

namespace framework {

class LangModule : public GameFrameModule {
public:
    int Priority() const override { return 30; }
    /// Chooses the language of the application among those that the game offers.
    void SetLocalLangLibrary(int langLibrary, int defaultLangType) {}
};

}  // namespace framework
