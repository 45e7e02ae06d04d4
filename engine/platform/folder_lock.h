#pragma once
#include <string>

namespace engine {

/// The player's folder belongs to one running application: a second one would write over what the first one saves.
class FolderLock {
public:
    FolderLock() = default;
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

    /// False when another application has it. That one learns of it.
    bool Take(const std::string& folder);
    /// Whether another one has asked for the folder since the last question.
    static bool WasWanted();

private:
    int file = -1;
};

}  // namespace engine
