#pragma once

namespace engine {

class Application;

/// Passes the desktop's events since the last call to Input or to the application.
void TakeWindowEvents(Application& application);

}  // namespace engine
