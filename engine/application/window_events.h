#pragma once

namespace engine {

class Application;

/// Passes new window events to Input (pointer and keys) or to the application (focus, minimising, closing).
void TakeWindowEvents(Application& application);

}  // namespace engine
