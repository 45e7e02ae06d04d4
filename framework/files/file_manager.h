#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "engine/platform/files.h"
#include "framework/framework.h"

#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// The player's files: written beside the running game, and never over one that the device doesn't let us read. Each
/// has a copy, which takes the place of a damaged one.
class FileManager : public Single<FileManager> {
public:
    /// When it fails, the old file is still there, the player is told, and IsSaved becomes false.
    static void SaveFile(const std::string& path, std::string bytes);
    /// What was last handed over for this place is on the device or on its way there.
    static bool IsSaved(const std::string& path);
    /// Waits until everything is on the device.
    static void Finish();

    static std::optional<std::string> ReadFile(const std::string& path, Files::Trouble* trouble = nullptr);
    /// Keeps a file that can't be understood under another name beside its place. True when its copy is there now.
    static bool SetAside(const std::string& path, std::string_view reason);
    /// It was damaged, and nothing of it is left.
    static bool IsLost(const std::string& path) { return Instance().lost.contains(path); }

    // ---- texts of lines, each with a break behind it

    /// None when there is no such file.
    static std::optional<std::vector<std::string>> ReadAllLines(const std::string& path);
    static void SaveAllLines(const std::string& path, const std::vector<std::string>& lines);
    /// Behind what the file holds, if there is one.
    static void SaveLine(const std::string& path, const std::string& line);

    // ---- files that are on their way to the device count as being there already

    static bool IsFileExists(const std::string& path);
    /// In bytes; 0 when there is none.
    static int64_t GetFileSize(const std::string& path);
    static void DelFile(const std::string& path);
    /// Over the target, if there is one. False when there is nothing to copy.
    static bool CopyFile(const std::string& source, const std::string& target);
    /// False, with a line, when it stays where it is.
    static bool MoveFile(const std::string& source, const std::string& target);

    // ---- what a folder holds, in order of the names

    using Paths = std::vector<std::string>;
    /// Everything below the folder; with an ending only those files, whatever its letter case.
    static Paths GetAllFiles(const std::string& folder, std::string_view ending = "");
    static Paths GetAllFilesIncludeList(const std::string& folder, const std::vector<std::string>& endings);
    static Paths GetAllFilesExceptList(const std::string& folder, const std::vector<std::string>& endings);
    /// Here and below the letter case of the ending counts.
    static Paths GetAllFilesExcept(const std::string& folder, std::string_view ending);
    /// Only what lies directly in the folder.
    static Paths GetSubFiles(const std::string& folder, std::string_view ending);
    static Paths GetSubFilesExcept(const std::string& folder, std::string_view ending);
    static Paths GetSubFolders(const std::string& folder);

    /// The first file or folder below this one that the device doesn't let us read; empty when there is none.
    static std::string FindUnreadable(const std::string& folder);

    // ---- folders

    static bool IsDirectoryExists(const std::string& path);
    static void MakeFolder(const std::string& path);
    /// With all that is in it, to where there is nothing or an empty folder. False, with a line, when it stays.
    static bool MoveFolder(const std::string& source, const std::string& target) { return MoveFile(source, target); }
    /// With all that is in it.
    static void DelFolder(const std::string& path);
    /// Empties the folder, which itself stays.
    static void ClearFolder(const std::string& path);
    /// Takes away what holds no file. False when something is left.
    static bool RemoveEmptyDirectory(const std::string& path);

private:
    static bool TakeCopy(const std::string& path);
    Task<> WatchWriting();
    void TakeFailures();
    void SayNotSaved();

    std::set<std::string> failed;
    std::set<std::string> untouchable;  ///< neither read nor set aside
    std::set<std::string> lost;
    double nextNotice = 0;
    bool isWatching = false;
    TaskScope tasks;
};

}  // namespace framework
