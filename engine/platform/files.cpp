#include "engine/platform/files.h"

#include "engine/core/console.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <utility>

namespace engine {

namespace {
namespace fs = std::filesystem;

std::string dataFolder;

/// An open file that closes with its scope.
class OpenFile {
public:
    explicit OpenFile(int handle) : handle(handle) {}
    ~OpenFile() { Close(); }
    OpenFile(const OpenFile&) = delete;
    OpenFile& operator=(const OpenFile&) = delete;

    explicit operator bool() const { return handle >= 0; }
    int Handle() const { return handle; }
    bool Close() { return handle < 0 || close(std::exchange(handle, -1)) == 0; }

    bool WriteAll(std::string_view bytes) {
        while (!bytes.empty()) {
            const ssize_t written = write(handle, bytes.data(), bytes.size());
            if (written < 0 && errno == EINTR) continue;
            if (written < 0) return false;
            bytes.remove_prefix(size_t(written));
        }
        return true;
    }

private:
    int handle;
};

fs::path FolderOf(const std::string& path) {
    const fs::path folder = fs::path(path).parent_path();
    return folder.empty() ? "." : folder;
}

bool MakeFolder(const fs::path& folder) {
    std::error_code error;
    fs::create_directories(folder, error);
    if (error) Console::Error("Cannot make the folder {}: {}", folder.string(), error.message());
    return !error;
}

std::string HomeFolder() {
    const char* home = std::getenv("HOME");
    if (home && *home) return home;
    const passwd* user = getpwuid(getuid());
    return user && user->pw_dir ? user->pw_dir : ".";
}

bool Failed(const std::string& path) {
    Console::Error("Cannot write {}: {}", path, std::strerror(errno));
    return false;
}
}  // namespace

std::string Files::UsualDataFolder(std::string_view application) {
    const char* set = std::getenv("XDG_DATA_HOME");
    const fs::path base = set && fs::path(set).is_absolute() ? fs::path(set) : fs::path(HomeFolder()) / ".local/share";
    return (base / application).string();
}

const std::string& Files::DataFolder() { return dataFolder; }

void Files::SetDataFolder(std::string folder) {
    dataFolder = std::move(folder);
    if (!dataFolder.empty()) MakeFolder(dataFolder);
}

std::optional<std::string> Files::Read(const std::string& path, Trouble* trouble) {
    const auto fail = [&](int reason) {
        const bool isMissing = reason == ENOENT || reason == ENOTDIR;
        if (trouble) *trouble = isMissing ? Trouble::Missing : Trouble::Unreadable;
        if (!isMissing) Console::Error("Cannot read {}: {}", path, std::strerror(reason));
        return std::nullopt;
    };
    const OpenFile file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
    if (!file) return fail(errno);
    std::string bytes;
    struct stat facts{};
    if (fstat(file.Handle(), &facts) == 0 && facts.st_size > 0) bytes.reserve(size_t(facts.st_size));
    char piece[1 << 16];
    for (;;) {
        const ssize_t count = read(file.Handle(), piece, sizeof piece);
        if (count < 0 && errno == EINTR) continue;
        if (count < 0) return fail(errno);
        if (count == 0) break;
        bytes.append(piece, size_t(count));
    }
    if (trouble) *trouble = Trouble::None;
    return bytes;
}

bool Files::Write(const std::string& path, std::string_view bytes) {
    const fs::path folder = FolderOf(path);
    if (!MakeFolder(folder)) return false;
    // A name of its own, so that two running applications never write into the same one.
    std::string beside = path + ".XXXXXX";
    OpenFile file(mkostemp(beside.data(), O_CLOEXEC));
    if (!file) return Failed(path);
    const bool isWritten = file.WriteAll(bytes) && fsync(file.Handle()) == 0 && file.Close();
    if (!isWritten || rename(beside.c_str(), path.c_str()) != 0) {
        const int reason = errno;
        unlink(beside.c_str());
        errno = reason;
        return Failed(path);
    }
    // The new name itself is safe only with its folder.
    const OpenFile place(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (place) fsync(place.Handle());
    return true;
}

bool Files::Append(const std::string& path, std::string_view bytes) {
    if (!MakeFolder(FolderOf(path))) return false;
    OpenFile file(open(path.c_str(), O_WRONLY | O_APPEND | O_CREAT | O_CLOEXEC, 0600));
    return (file && file.WriteAll(bytes) && file.Close()) || Failed(path);
}

bool Files::Exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}

bool Files::Remove(const std::string& path) {
    std::error_code error;
    fs::remove(path, error);
    if (error) Console::Error("Cannot remove {}: {}", path, error.message());
    return !error;
}

}  // namespace engine
