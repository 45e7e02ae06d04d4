#pragma once

namespace example {

void ShowMenu();
void ShowGarden();

/// F1 opens them: the log, and the running modules.
void AddDebugPages();

}  // namespace example
