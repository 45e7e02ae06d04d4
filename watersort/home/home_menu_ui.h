#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The home screen. Opened with whether the player has just risen by a level, and the page to show.
class HomeMenuUI : public BaseUI {
    void OnCreate() override;
};

}  // namespace watersort
