#include "framework/files/file_manager.h"

#include "engine/core/clock.h"
#include "engine/platform/file_writer.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"
#include "framework/tools/file_path_helper.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

namespace framework {

namespace fs = std::filesystem;

namespace {
std::string CopyOf(const std::string& path) { return path + std::string(Files::copyEnding); }

/// Also when there is no file.
bool IsEmpty(const std::string& path) {
    std::error_code error;
    return fs::file_size(path, error) == 0 || error;
}
}  // namespace

void FileManager::SaveFile(const std::string& path, std::string bytes) {
    FileManager& manager = Instance();
    if (manager.untouchable.contains(path)) return manager.SayNotSaved();
    manager.TakeFailures();
    manager.failed.erase(path);
    manager.lost.erase(path);
    FileWriter::Instance().Write(path, std::move(bytes));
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
    SayNotSaved();
}

void FileManager::SayNotSaved() {
    const double now = Clock::SteadyTime();
    if (now <= nextNotice) return;
    nextNotice = now + 3;  // one disk full is one notice, however many files there are
    PlatformServices::Current().SayNotSaved();
}

bool FileManager::IsSaved(const std::string& path) {
    FileManager& manager = Instance();
    manager.TakeFailures();
    return !manager.failed.contains(path) && !manager.untouchable.contains(path);
}

void FileManager::Finish() { FileWriter::Instance().Finish(); }

std::optional<std::string> FileManager::ReadFile(const std::string& path, Files::Trouble* trouble) {
    Finish();
    if (IsEmpty(path) && !IsEmpty(CopyOf(path)) && Files::TakeCopy(path))
        CLog::Error("'" + path + "' was empty or gone; its copy takes its place");
    Files::Trouble found = Files::Trouble::None;
    std::optional<std::string> bytes = Files::Read(path, &found);
    if (found == Files::Trouble::Unreadable && (bytes = Files::Read(CopyOf(path)))) found = Files::Trouble::None;
    if (found == Files::Trouble::Unreadable)
        Instance().untouchable.insert(path);
    else
        Instance().untouchable.erase(path);
    if (trouble) *trouble = found;
    return bytes;
}

bool FileManager::SetAside(const std::string& path, std::string_view reason) {
    std::string place = path + ".damaged";
    for (int i = 2; Files::Exists(place); ++i) place = fmt::format("{}.damaged{}", path, i);
    std::error_code error;
    fs::rename(path, place, error);
    const bool hasCopy = !error && Files::TakeCopy(path);
    if (error) Instance().untouchable.insert(path);
    if (!error && !hasCopy) Instance().lost.insert(path);
    CLog::Error(fmt::format("'{}' is unreadable ({}); {}{}", path, reason,
                            error ? "it stays as it is and nothing is saved there" : "kept as '" + place + "'",
                            hasCopy ? ", and its copy takes its place" : ""));
    return hasCopy;
}

void FileManager::DelFile(const std::string& path) {
    if (FileWriter::Instance().IsGroupOpen()) return FileWriter::Instance().Remove(path);
    Finish();
    Files::DropCopy(path);
    Files::Remove(path);
}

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
    if (!error) Files::DropCopy(source), Files::DropCopy(target);
    if (error) CLog::Error(fmt::format("'{}' can't become '{}': {}", source, target, error.message()));
    return !error;
}

std::vector<std::string> FileManager::GetAllFiles(const std::string& folder, std::string_view ending) {
    Finish();
    constexpr auto skips = fs::directory_options::skip_permission_denied;
    std::vector<std::string> files;
    std::error_code error;
    for (const auto& entry : fs::recursive_directory_iterator(folder, skips, error)) {
        const std::string path = entry.path();
        if (path.ends_with(Files::copyEnding)) continue;
        const bool isWanted = ending.empty() || EqualsIgnoringCase(FilePathHelper::GetExName(path), ending);
        if (isWanted && entry.is_regular_file(error)) files.push_back(path);
    }
    std::ranges::sort(files);
    return files;
}

std::string FileManager::FindUnreadable(const std::string& folder) {
    std::error_code error;
    const fs::directory_iterator entries(folder, error);
    if (error && error != std::errc::no_such_file_or_directory) return folder;
    for (const auto& entry : entries) {
        const std::string path = entry.path();
        const bool isFolder = entry.is_directory(error);
        if (path.find(".damaged") != std::string::npos) continue;  // set aside, nobody needs it
        const std::string found = isFolder ? FindUnreadable(path) : std::ifstream(path) ? "" : path;
        if (!found.empty()) return found;
    }
    return "";
}

void FileManager::MakeFolder(const std::string& path) {
    std::error_code error;
    fs::create_directories(path, error);
    if (error) CLog::Error(fmt::format("the folder '{}' can't be made: {}", path, error.message()));
}

void FileManager::ClearFolder(const std::string& path) {
    Finish();
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(path, error)) {
        fs::remove_all(entry.path(), error);
        if (error) return CLog::Log("删除文件夹发生异常=" + error.message());
    }
}

bool FileManager::RemoveEmptyDirectory(const std::string& path) {
    Finish();
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(path, error))
        if (entry.is_directory(error) && !entry.is_symlink(error)) RemoveEmptyDirectory(entry.path());
    return fs::is_directory(path, error) && fs::remove(path, error);
}

}  // namespace framework
