#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Reads and writes the player's files. A new version is written beside the file, flushed and then renamed over it, so
/// that a crash leaves either the old or the new one. Failures are logged here, once and with the path.
class Files {
public:
    /// The folder of the player's data. SetDataFolder creates it if it is missing.
    static const std::string& DataFolder();
    static void SetDataFolder(std::string folder);
    /// Returns the folder in which the desktop keeps the data of an application of that name.
    static std::string UsualDataFolder(std::string_view application);

    enum class Trouble { None, Missing, Unreadable };
    static std::optional<std::string> Read(const std::string& path, Trouble* trouble = nullptr);
    static bool Write(const std::string& path, std::string_view bytes);

    struct NewFile {
        std::string path, bytes;
    };
    /// Writes files together: after a crash, or if the disk is full, either all of them are new or none. Returns the
    /// paths of those that could not be written. A file that fails for a reason of its own doesn't stop the others.
    static std::vector<std::string> WriteTogether(const std::vector<NewFile>& files);
    /// Finishes writing files if a crash has interrupted it. Call this at the start, before any file is read.
    static void CompleteWriting();

    static bool Append(const std::string& path, std::string_view bytes);
    static bool Exists(const std::string& path);
    static bool Remove(const std::string& path);

    // ---- a second copy beside each file, in case the file gets damaged

    static constexpr std::string_view copyEnding = ".copy";
    static void KeepCopy(const NewFile& file);
    /// Replaces a file by its copy. Returns false if there is none.
    static bool RestoreFromCopy(const std::string& path);
    static void DropCopy(const std::string& path);
};

}  // namespace engine
