#pragma once

namespace example {

/// F1 opens them: the log, and the running modules.
void AddDebugPages();

}  // namespace example
