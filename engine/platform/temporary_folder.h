#pragma once
#include <string>

namespace engine {

/// A new, empty folder. The destructor deletes it.
class TemporaryFolder {
public:
    TemporaryFolder();
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;

    const std::string path;
};

}  // namespace engine
