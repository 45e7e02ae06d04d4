#include "framework/files/file_manager.h"

#include "engine/core/clock.h"
#include "engine/platform/file_writer.h"
#include "framework/language/game_frame_lang.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"

#include <filesystem>

namespace framework {

void FileManager::SaveFile(const std::string& path, std::string bytes) {
    FileManager& manager = Instance();
    if (manager.untouchable.contains(path)) return;
    manager.TakeFailures();
    manager.failed.erase(path);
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
    const double now = Clock::SteadyTime();
    if (now <= nextNotice) return;
    nextNotice = now + 3;  // one disk full is one notice, however many files there are
    PlatformServices::Current().ShowToast(GameFrameLang::Get("GF.SaveDataError"));
}

bool FileManager::IsSaved(const std::string& path) {
    FileManager& manager = Instance();
    manager.TakeFailures();
    return !manager.failed.contains(path) && !manager.untouchable.contains(path);
}

void FileManager::Finish() { FileWriter::Instance().Finish(); }

std::optional<std::string> FileManager::ReadFile(const std::string& path, Files::Trouble* trouble) {
    Finish();
    return Files::Read(path, trouble);
}

void FileManager::SetAside(const std::string& path, std::string_view reason) {
    std::string place = path + ".damaged";
    for (int i = 2; Files::Exists(place); ++i) place = fmt::format("{}.damaged{}", path, i);
    std::error_code error;
    std::filesystem::rename(path, place, error);
    if (error) Instance().untouchable.insert(path);
    CLog::Error(fmt::format("'{}' is unreadable ({}); {}", path, reason,
                            error ? "it stays as it is and nothing is saved there" : "kept as '" + place + "'"));
}

void FileManager::MakeFolder(const std::string& path) { std::filesystem::create_directories(path); }

void FileManager::ClearFolder(const std::string& path) {
    Finish();
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(path, error)) {
        std::filesystem::remove_all(entry.path(), error);
        if (error) return CLog::Log("删除文件夹发生异常=" + error.message());
    }
}

}  // namespace framework
