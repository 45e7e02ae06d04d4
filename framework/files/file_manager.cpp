/*
 * Reads, writes, lists and deletes files, with writes handed to FileWriter and backups used when a
 * file is empty or damaged. SaveFile returns before the result is known; failures are collected
 * later by TakeFailures. Methods that look at the disk usually call Finish first, so that they see
 * the writes still waiting. Three sets of paths carry the state between calls: `failed` for writes
 * that must be repeated, `untouchable` for files that must not be overwritten, and `lost` for
 * damaged files without a backup.
 */
#include "framework/files/file_manager.h"

#include "engine/core/clock.h"
#include "engine/platform/file_writer.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"
#include "framework/tools/file_path_helper.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <functional>
#include <sstream>

namespace framework {

namespace fs = std::filesystem;

namespace {
std::string CopyOf(const std::string& path) { return path + std::string(Files::copyEnding); }

/// Returns the files whose extension is wanted, sorted by name.
template <class Entries>
FileManager::Paths List(const std::string& folder, const std::function<bool(std::string_view)>& isWanted) {
    FileManager::Finish();
    FileManager::Paths files;
    std::error_code error;
    // A folder that can't be opened gives an empty list, not an exception.
    for (const auto& entry : Entries(folder, fs::directory_options::skip_permission_denied, error)) {
        const std::string path = entry.path();
        // Backup copies are left out, so callers see each save once.
        if (path.ends_with(Files::copyEnding) || !isWanted(FilePathHelper::GetExName(path))) continue;
        if (entry.is_regular_file(error)) files.push_back(path);
    }
    std::ranges::sort(files);
    return files;
}
using Directly = fs::directory_iterator;
using Below = fs::recursive_directory_iterator;

bool IsOneOf(const std::vector<std::string>& endings, std::string_view ending) {
    return std::ranges::any_of(endings, [&](const std::string& each) { return EqualsIgnoringCase(each, ending); });
}
}  // namespace

void FileManager::SaveFile(const std::string& path, std::string bytes) {
    FileManager& manager = Instance();
    if (manager.untouchable.contains(path)) return manager.ShowSaveError();
    // Older failures are collected first and then cleared for this path. In the other order, a
    // failure of the previous write would be counted against the new one.
    manager.TakeFailures();
    manager.failed.erase(path);
    manager.lost.erase(path);
    FileWriter::Instance().Write(path, std::move(bytes));
    // One watcher serves all writes until the writer is idle. It clears the flag when it ends, so
    // a later save starts a new one.
    if (!std::exchange(manager.isWatching, true)) manager.tasks.Run(&FileManager::WatchWriting, &manager);
}

Task<> FileManager::WatchWriting() {
    co_await Until([] { return !FileWriter::Instance().IsBusy(); });
    isWatching = false;
    TakeFailures();
}

void FileManager::TakeFailures() {
    const std::vector<std::string> fresh = FileWriter::Instance().TakeFailures();
    if (fresh.empty()) return;
    failed.insert(fresh.begin(), fresh.end());
    ShowSaveError();
}

void FileManager::ShowSaveError() {
    const double now = Clock::SteadyTime();
    // After a notice at 10 s, further ones are dropped up to and including 13 s.
    if (now <= nextNotice) return;
    nextNotice = now + 3;  // only one notice for a full disk, however many files fail
    PlatformServices::Current().ShowSaveError();
}

// Doesn't wait for the writer: a write that is still waiting counts as saved until its failure is
// known.
bool FileManager::IsSaved(const std::string& path) {
    FileManager& manager = Instance();
    manager.TakeFailures();
    return !manager.failed.contains(path) && !manager.untouchable.contains(path);
}

void FileManager::Finish() { FileWriter::Instance().Finish(); }

/// Replaces a file by its backup copy. Marks it as not saved, so that the next save writes it even if nothing has
/// changed: until then there is no other copy.
bool FileManager::RestoreFromCopy(const std::string& path) {
    const bool isThere = Files::RestoreFromCopy(path);
    if (isThere) Instance().failed.insert(path);
    return isThere;
}

std::optional<std::string> FileManager::ReadFile(const std::string& path, Files::Trouble* trouble) {
    // GetFileSize returns 0 for a missing file too, so one test covers both cases. It also
    // finishes waiting writes before the read below.
    if (GetFileSize(path) == 0 && GetFileSize(CopyOf(path)) > 0 && RestoreFromCopy(path))
        CLog::Error("'" + path + "' was empty or missing, and was restored from its backup");
    Files::Trouble found = Files::Trouble::None;
    std::optional<std::string> bytes = Files::Read(path, &found);
    // The backup is only read here and not put in place of the file. If that works, the caller
    // sees no trouble.
    if (found == Files::Trouble::Unreadable && (bytes = Files::Read(CopyOf(path)))) found = Files::Trouble::None;
    // Blocks saving to a file that exists but can't be read, since a save would replace data that
    // may still be good. A later read without this trouble lifts the block.
    if (found == Files::Trouble::Unreadable)
        Instance().untouchable.insert(path);
    else
        Instance().untouchable.erase(path);
    if (trouble) *trouble = found;
    return bytes;
}

bool FileManager::RenameDamaged(const std::string& path, std::string_view reason) {
    std::string place = path + ".damaged";
    // Finds a free name, so earlier damaged files are kept: "a.json.damaged", then
    // "a.json.damaged2" and so on.
    for (int i = 2; Files::Exists(place); ++i) place = fmt::format("{}.damaged{}", path, i);
    std::error_code error;
    fs::rename(path, place, error);
    // The backup is restored only after the damaged file has been moved away; otherwise it would
    // overwrite that file.
    const bool hasCopy = !error && RestoreFromCopy(path);
    // The damaged file is still in its place, so SaveFile must refuse this path.
    if (error) Instance().untouchable.insert(path);
    // Neither the file nor a backup is left. DataManagerPool asks for this after loading, and the
    // next SaveFile to the path clears the mark.
    if (!error && !hasCopy) Instance().lost.insert(path);
    CLog::Error(
        fmt::format("'{}' is unreadable ({}); {}{}", path, reason,
                    error ? "it can't be renamed, so nothing will be saved there" : "it was renamed to '" + place + "'",
                    hasCopy ? " and restored from its backup" : ""));
    return hasCopy;
}

std::optional<std::vector<std::string>> FileManager::ReadAllLines(const std::string& path) {
    const std::optional<std::string> text = ReadFile(path);
    if (!text) return std::nullopt;
    std::vector<std::string> lines;
    std::istringstream rest(*text);
    for (std::string line; std::getline(rest, line);) {
        // Accepts Windows line ends as well: "a\r\nb\n" gives "a" and "b", with no empty line
        // after the last break.
        if (line.ends_with('\r')) line.pop_back();
        lines.push_back(line);
    }
    return lines;
}

void FileManager::SaveAllLines(const std::string& path, const std::vector<std::string>& lines) {
    std::string text;
    for (const std::string& line : lines) text += line + "\n";
    SaveFile(path, std::move(text));
}

void FileManager::SaveLine(const std::string& path, const std::string& line) {
    // Text still waiting to be written is the newest and is taken from memory. ReadFile would
    // first wait for the disk, which is slow when many lines are added in a row.
    std::optional<std::string> text = FileWriter::Instance().WaitingFor(path);
    if (!text) text = ReadFile(path);
    SaveFile(path, text.value_or("") + line + "\n");
}

bool FileManager::IsFileExists(const std::string& path) {
    Finish();
    std::error_code error;
    return fs::is_regular_file(path, error);
}

// Returns 0 for an empty file, a missing one and one whose size can't be found.
int64_t FileManager::GetFileSize(const std::string& path) {
    Finish();
    std::error_code error;
    const uintmax_t size = fs::file_size(path, error);
    return error ? 0 : int64_t(size);
}

void FileManager::DelFile(const std::string& path) {
    // Within an open group, the writer gets the removal too, so that it stays together with the
    // group's writes.
    if (FileWriter::Instance().IsGroupOpen()) return FileWriter::Instance().Remove(path);
    Finish();
    // The backup goes first. If the program ended between the two steps in the other order,
    // ReadFile would find the backup and bring the deleted file back.
    Files::DropCopy(path);
    Files::Remove(path);
}

// The result tells whether the source could be read; the target is written later, and IsSaved
// tells about failures.
bool FileManager::CopyFile(const std::string& source, const std::string& target) {
    std::optional<std::string> bytes = ReadFile(source);
    if (bytes) SaveFile(target, *std::move(bytes));
    return bytes.has_value();
}

bool FileManager::MoveFile(const std::string& source, const std::string& target) {
    Finish();
    std::error_code error;
    fs::create_directories(fs::absolute(target).parent_path(), error);
    fs::rename(source, target, error);
    // The old backups no longer fit: the source's would bring back the moved file at its old path,
    // and the target's holds the content that has just been replaced.
    if (!error) Files::DropCopy(source), Files::DropCopy(target);
    if (error) CLog::Error(fmt::format("can't rename '{}' to '{}': {}", source, target, error.message()));
    return !error;
}

FileManager::Paths FileManager::GetAllFiles(const std::string& folder, std::string_view ending) {
    // An empty ending selects files of every extension, apart from backups.
    return List<Below>(folder, [&](auto own) { return ending.empty() || EqualsIgnoringCase(own, ending); });
}

FileManager::Paths FileManager::GetAllFilesIncludeList(const std::string& folder,
                                                       const std::vector<std::string>& endings) {
    return List<Below>(folder, [&](auto own) { return IsOneOf(endings, own); });
}

FileManager::Paths FileManager::GetAllFilesExceptList(const std::string& folder,
                                                      const std::vector<std::string>& endings) {
    return List<Below>(folder, [&](auto own) { return !IsOneOf(endings, own); });
}

FileManager::Paths FileManager::GetAllFilesExcept(const std::string& folder, std::string_view ending) {
    // Compares the extension exactly, whereas GetAllFiles and the methods with lists ignore case.
    return List<Below>(folder, [&](auto own) { return own != ending; });
}

FileManager::Paths FileManager::GetSubFiles(const std::string& folder, std::string_view ending) {
    return List<Directly>(folder, [&](auto own) { return own == ending; });
}

FileManager::Paths FileManager::GetSubFilesExcept(const std::string& folder, std::string_view ending) {
    return List<Directly>(folder, [&](auto own) { return own != ending; });
}

FileManager::Paths FileManager::GetSubFolders(const std::string& folder) {
    Finish();
    Paths folders;
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(folder, error))
        if (entry.is_directory(error)) folders.push_back(entry.path());
    std::ranges::sort(folders);
    return folders;
}

// Searches depth first and returns the first path that can't be opened, or an empty text if there
// is none.
std::string FileManager::FindUnreadable(const std::string& folder) {
    std::error_code error;
    const fs::directory_iterator entries(folder, error);
    // A missing folder is no trouble, since there is nothing in it to read.
    if (error && error != std::errc::no_such_file_or_directory) return folder;
    for (const auto& entry : entries) {
        const std::string path = entry.path();
        const bool isFolder = entry.is_directory(error);
        if (path.find(".damaged") != std::string::npos) continue;  // a renamed damaged file, which nothing reads
        const std::string found = isFolder ? FindUnreadable(path) : std::ifstream(path) ? "" : path;
        if (!found.empty()) return found;
    }
    return "";
}

bool FileManager::IsDirectoryExists(const std::string& path) {
    Finish();
    std::error_code error;
    return fs::is_directory(path, error);
}

void FileManager::MakeFolder(const std::string& path) {
    std::error_code error;
    fs::create_directories(path, error);
    if (error) CLog::Error(fmt::format("can't create the folder '{}': {}", path, error.message()));
}

void FileManager::ClearFolder(const std::string& path) {
    Finish();
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(path, error)) {
        fs::remove_all(entry.path(), error);
        // Stops at the first failure, so the remaining entries stay. The folder itself is kept in
        // either case.
        if (error) return CLog::Log("删除文件夹发生异常=" + error.message());
    }
}

void FileManager::DelFolder(const std::string& path) {
    // This check also finishes waiting writes, which could otherwise put files back into the
    // deleted folder.
    if (!IsDirectoryExists(path)) return;
    std::error_code error;
    fs::remove_all(path, error);
    if (error) CLog::Error(fmt::format("can't delete the folder '{}': {}", path, error.message()));
}

bool FileManager::RemoveEmptyDirectory(const std::string& path) {
    Finish();
    std::error_code error;
    // Subfolders come first, so a folder that holds nothing but empty folders becomes empty
    // itself. Links are skipped, which keeps the search inside this folder.
    for (const auto& entry : fs::directory_iterator(path, error))
        if (entry.is_directory(error) && !entry.is_symlink(error)) RemoveEmptyDirectory(entry.path());
    // fs::remove refuses a folder that isn't empty, so files are kept and the result is then
    // false.
    return fs::is_directory(path, error) && fs::remove(path, error);
}

}  // namespace framework
