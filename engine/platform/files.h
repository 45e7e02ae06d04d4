#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// Files of the player. A file is written beside its place, flushed and then renamed over it, so that a crash leaves
/// either the old or the new one. What goes wrong is said here, by name, once.
class Files {
public:
    /// Where the player's data lie: made when it is missing.
    static const std::string& DataFolder();
    static void SetDataFolder(std::string folder);
    /// The folder that the desktop sets aside for an application of that name.
    static std::string UsualDataFolder(std::string_view application);

    enum class Trouble { None, Missing, Unreadable };
    static std::optional<std::string> Read(const std::string& path, Trouble* trouble = nullptr);
    static bool Write(const std::string& path, std::string_view bytes);
    static bool Append(const std::string& path, std::string_view bytes);
    static bool Exists(const std::string& path);
    static bool Remove(const std::string& path);
};

}  // namespace engine
