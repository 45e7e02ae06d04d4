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

/// Reads and writes the player's files. Writing happens in the background, and never replaces a file that couldn't be
/// read. Each file has a backup copy, which replaces it if it is damaged.
class FileManager : public Single<FileManager> {
public:
    /// Writes a file in the background. If that fails, the old file stays, the player is told, and IsSaved returns
    /// false.
    static void SaveFile(const std::string& path, std::string bytes);
    /// Returns true if the latest version of the file is on disk or being written.
    static bool IsSaved(const std::string& path);
    /// Waits until all files are written.
    static void Finish();

    static std::optional<std::string> ReadFile(const std::string& path, Files::Trouble* trouble = nullptr);
    /// Renames a file that can't be parsed. Returns true if its backup copy has taken its place.
    static bool RenameDamaged(const std::string& path, std::string_view reason);
    /// Returns true if the file was damaged and had no backup copy.
    static bool IsLost(const std::string& path) { return Instance().lost.contains(path); }

    // ---- text files, with a line break after each line

    /// Returns the lines of a text file, or nullopt if it is missing or can't be read.
    static std::optional<std::vector<std::string>> ReadAllLines(const std::string& path);
    static void SaveAllLines(const std::string& path, const std::vector<std::string>& lines);
    /// Appends a line to the file, and creates the file if needed.
    static void SaveLine(const std::string& path, const std::string& line);

    // ---- single files; files that are being written are finished first

    static bool IsFileExists(const std::string& path);
    /// Returns the size in bytes, or 0 if there is no such file.
    static int64_t GetFileSize(const std::string& path);
    static void DelFile(const std::string& path);
    /// Copies a file, replacing the target if it exists. Returns false if the source can't be read.
    static bool CopyFile(const std::string& source, const std::string& target);
    /// Moves or renames a file. Logs an error and returns false if that fails.
    static bool MoveFile(const std::string& source, const std::string& target);

    // ---- the contents of folders, sorted by name

    using Paths = std::vector<std::string>;
    /// Returns all files in the folder and its subfolders. With an extension only files that have it, in upper or lower
    /// case.
    static Paths GetAllFiles(const std::string& folder, std::string_view ending = "");
    static Paths GetAllFilesIncludeList(const std::string& folder, const std::vector<std::string>& endings);
    static Paths GetAllFilesExceptList(const std::string& folder, const std::vector<std::string>& endings);
    /// Returns the files in the folder and its subfolders that don't have this extension. The extension is
    /// case-sensitive.
    static Paths GetAllFilesExcept(const std::string& folder, std::string_view ending);
    /// Returns the files directly in the folder that have this extension. The extension is case-sensitive.
    static Paths GetSubFiles(const std::string& folder, std::string_view ending);
    /// Returns the files directly in the folder that don't have this extension. The extension is case-sensitive.
    static Paths GetSubFilesExcept(const std::string& folder, std::string_view ending);
    static Paths GetSubFolders(const std::string& folder);

    /// Returns the path of a file or folder in this folder that can't be read, or an empty string if all can be read.
    static std::string FindUnreadable(const std::string& folder);

    // ---- folders

    static bool IsDirectoryExists(const std::string& path);
    static void MakeFolder(const std::string& path);
    /// Moves a folder with its contents. The target must be empty or missing; otherwise logs an error and returns
    /// false.
    static bool MoveFolder(const std::string& source, const std::string& target) { return MoveFile(source, target); }
    /// Deletes a folder with its contents.
    static void DelFolder(const std::string& path);
    /// Deletes the contents of a folder, but not the folder.
    static void ClearFolder(const std::string& path);
    /// Deletes the folder and its subfolders if they contain no files. Returns false if the folder remains.
    static bool RemoveEmptyDirectory(const std::string& path);

private:
    static bool RestoreFromCopy(const std::string& path);
    Task<> WatchWriting();
    void TakeFailures();
    void ShowSaveError();

    std::set<std::string> failed;
    std::set<std::string> untouchable;  ///< files that couldn't be read or renamed, and so are never overwritten
    std::set<std::string> lost;
    double nextNotice = 0;
    bool isWatching = false;
    TaskScope tasks;
};

}  // namespace framework
