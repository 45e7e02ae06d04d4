#pragma once

namespace engine {

/// Registers the engine's elements and components, so that templates can use them. An element (`<Slider>`) needs a
/// function that reads its attributes. A component (`<Add type="Dropdown"/>`) only needs DESCRIBE with its fields.
void RegisterEngineKinds();

}  // namespace engine
