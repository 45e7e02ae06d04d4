#pragma once
#include <string>

namespace engine {

/// Reserves the player's folder for one running application. A second one would overwrite what the first one saves.
class FolderLock {
public:
    FolderLock() = default;
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

    /// Returns false if another application has the folder, and notifies that one.
    bool Take(const std::string& folder);
    /// Whether another application has asked for the folder since the last call.
    static bool WasWanted();

private:
    int file = -1;
};

}  // namespace engine
