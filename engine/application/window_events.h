#pragma once

namespace engine {

class Application;

/// Hands on what the desktop has reported since the last call: to Input, or to the application itself.
void TakeWindowEvents(Application& application);

}  // namespace engine
