#pragma once
#include <string>

namespace engine {

/// Reserves the player's folder for one running application. A second one would overwrite what the first one saves.
class FolderLock {
public:
    FolderLock() = default;
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

    /// Reserves the folder. If another running application has it, notifies that one and returns false.
    bool Take(const std::string& folder);
    /// Whether another application has asked for the folder since the last call.
    static bool WasWanted();

private:
    int file = -1;
};

}  // namespace engine
