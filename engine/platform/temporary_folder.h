#pragma once
#include <string>

namespace engine {

/// An empty folder that goes with its owner.
class TemporaryFolder {
public:
    TemporaryFolder();
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;

    const std::string path;
};

}  // namespace engine
