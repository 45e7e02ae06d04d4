#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The screen from which the settings were opened.
enum class UI_Name { HomeUI, MainFun_2UI, HomeMenuUI };

}  // namespace watersort
