#include "framework/files/file_manager.h"

#include "engine/core/clock.h"
#include "engine/core/session.h"
#include "framework/language/game_frame_lang.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"

#include <filesystem>
#include <set>

namespace framework {

namespace {
struct Troubles {
    std::set<std::string> untouchable;  ///< damaged files that could not be set aside
    double nextNotice = 0;
};
Troubles& Known() { return Session::Current().Get<Troubles>(); }

/// At most once in three seconds.
void TellPlayer() {
    const double now = Clock::SteadyTime();
    if (now <= Known().nextNotice) return;
    Known().nextNotice = now + 3;
    PlatformServices::Current().ShowToast(GameFrameLang::Get("GF.SaveDataError"));
}
}  // namespace

bool FileManager::SaveFile(const std::string& path, std::string_view bytes) {
    if (Known().untouchable.contains(path)) return false;
    std::error_code error;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), error);
    if (Files::Write(path, bytes)) return true;
    CLog::Error("'" + path + "' can't be written");
    TellPlayer();
    return false;
}

bool FileManager::SetAside(const std::string& path, std::string_view reason) {
    std::string place = path + ".damaged";
    for (int i = 2; Files::Exists(place); ++i) place = fmt::format("{}.damaged{}", path, i);
    std::error_code error;
    std::filesystem::rename(path, place, error);
    if (error) Known().untouchable.insert(path);
    CLog::Error(fmt::format("'{}' is unreadable ({}); {}", path, reason,
                            error ? "it stays as it is and nothing is saved there" : "kept as '" + place + "'"));
    return !error;
}

void FileManager::MakeFolder(const std::string& path) { std::filesystem::create_directories(path); }

void FileManager::ClearFolder(const std::string& path) {
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(path, error)) {
        std::filesystem::remove_all(entry.path(), error);
        if (error) return CLog::Log("删除文件夹发生异常=" + error.message());
    }
}

}  // namespace framework
