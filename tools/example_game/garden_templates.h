#pragma once

namespace example {

/// Puts the templates of the example among those of the content.
void AddTemplates();

}  // namespace example
