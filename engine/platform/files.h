#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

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

    struct NewFile {
        std::string path, bytes;
    };
    /// After a sudden end either all of them are there or none, and also when the disk is full. Gives the paths of
    /// those that could not be written. One that is out of reach for a reason of its own doesn't hold up the others.
    static std::vector<std::string> WriteTogether(const std::vector<NewFile>& files);
    /// Brings to its end what a sudden end has interrupted. For the start, before anything is read.
    static void CompleteWriting();

    static bool Append(const std::string& path, std::string_view bytes);
    static bool Exists(const std::string& path);
    static bool Remove(const std::string& path);

    // ---- a second copy beside a file, for the day on which the file is damaged

    static constexpr std::string_view copyEnding = ".copy";
    static void KeepCopy(const NewFile& file);
    /// The copy takes the place of its file. False when there is none.
    static bool TakeCopy(const std::string& path);
    static void DropCopy(const std::string& path);
};

}  // namespace engine
