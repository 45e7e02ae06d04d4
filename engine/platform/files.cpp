/*
 * Reads and writes whole files so that a crash leaves either the old or the new content. New bytes
 * go to a temporary file, are flushed, and then take the real name by a rename. Several files are
 * tied together by a list in the data folder: once it is on disk, CompleteWriting can finish the
 * renames at the next start. Errors are mostly logged here and returned as plain results.
 */
#include "engine/platform/files.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <set>
#include <utility>

namespace engine {

namespace {
namespace fs = std::filesystem;

// Names in the list of prepared files are relative to this folder, so it must be set before
// CompleteWriting, which does nothing while it is empty.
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
    // Forgets the handle first, so that the destructor can't close it twice. The result matters
    // after writing, since some file systems report a failed write only on closing.
    bool Close() { return handle < 0 || close(std::exchange(handle, -1)) == 0; }

    bool WriteAll(std::string_view bytes) {
        while (!bytes.empty()) {
            // May accept only a part: of 10 bytes it may take 6, and the next round offers the
            // other 4. EINTR means that a signal came before anything was written.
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
    // Its return value is false for a folder that already exists, so only the error code tells of
    // failure.
    fs::create_directories(folder, error);
    if (error) Console::Error("Cannot create the folder {}: {}", folder.string(), error.message());
    return !error;
}

std::string HomeFolder() {
    const char* home = std::getenv("HOME");
    if (home && *home) return home;
    const passwd* user = getpwuid(getuid());
    return user && user->pw_dir ? user->pw_dir : ".";
}

/// The name of a file while it is written. Always the same, so that crashes don't leave more and more files.
std::string TemporaryPathOf(const std::string& path) { return path + ".new"; }
/// The list of files that are written, but not all renamed yet.
std::string ListOfPrepared() { return dataFolder + "/unfinished"; }

/// Logs why a file could not be written, removes its unfinished version and returns the reason.
int GiveUp(const std::string& path) {
    // Saved first, because unlink and logging may change errno.
    const int reason = errno;
    unlink(TemporaryPathOf(path).c_str());
    Console::Error("Cannot write {}: {}", path, std::strerror(reason));
    return reason;
}
/// Whether the disk is full, so that other files would fail as well.
bool IsFull(int reason) { return reason == ENOSPC || reason == EDQUOT || reason == EFBIG; }

/// Returns 0, or the error number if it fails.
int Prepare(const std::string& path, std::string_view bytes) {
    if (!MakeFolder(FolderOf(path))) return ENOTDIR;
    OpenFile file(open(TemporaryPathOf(path).c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600));
    // The data must be on disk before the rename, or a crash could leave the real name on an
    // incomplete file. The chain stops at the first failure, whose errno GiveUp then reads.
    const bool isDone = file && file.WriteAll(bytes) && fsync(file.Handle()) == 0 && file.Close();
    return isDone ? 0 : GiveUp(path);
}

bool PutInPlace(const std::string& path) {
    // Replaces an existing file in one step, so readers see the old or the new one.
    if (rename(TemporaryPathOf(path).c_str(), path.c_str()) == 0) return true;
    GiveUp(path);
    return false;
}

/// Flushes a folder. Otherwise a crash could lose new names in it.
void Flush(const fs::path& folder) {
    const OpenFile place(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (place) fsync(place.Handle());
}

/// Returns 0, or the error number if it fails.
int Replace(const std::string& path, std::string_view bytes) {
    if (const int trouble = Prepare(path, bytes)) return trouble;
    if (!PutInPlace(path)) return EIO;
    Flush(FolderOf(path));
    return 0;
}
}  // namespace

std::string Files::UsualDataFolder(std::string_view application) {
    const char* set = std::getenv("XDG_DATA_HOME");
    // A relative or empty XDG_DATA_HOME is ignored. With HOME at /home/player and the application
    // "garden", the result is /home/player/.local/share/garden.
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
    // The size only saves reallocations. The loop below reads until the end, even if the file has
    // grown or reports no size.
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

bool Files::Write(const std::string& path, std::string_view bytes) { return Replace(path, bytes) == 0; }

// First all temporary files are prepared, then the list is written, then the files are renamed,
// and at last the list is removed. A crash before the list is in place leaves all old files; after
// it, CompleteWriting finishes the rest. A full disk gives up the whole batch before any rename,
// while another error in preparing a file leaves out just that file.
std::vector<std::string> Files::WriteTogether(const std::vector<NewFile>& files) {
    std::vector<std::string> failed;
    std::string prepared;
    std::set<fs::path> folders;
    int trouble = 0;
    for (const auto& [path, bytes] : files) {
        if (trouble = Prepare(path, bytes); IsFull(trouble)) break;
        if (trouble != 0) {
            failed.push_back(path);
            continue;
        }
        // For the data folder /data, the file /data/saves/one is listed as saves/one.
        prepared += fs::path(path).lexically_relative(dataFolder).string() + "\n";
        folders.insert(FolderOf(path));
    }
    // A single file needs no list, as its rename already happens entirely or not at all.
    const bool needsList = files.size() > 1 && !IsFull(trouble);
    if (needsList) {
        // The temporary names must be on disk before a list that refers to them.
        std::ranges::for_each(folders, Flush);
        trouble = Replace(ListOfPrepared(), prepared);
    }
    if (IsFull(trouble)) {
        failed.clear();
        for (const NewFile& file : files) {
            // Files after the failed one may have no temporary version yet; unlink then fails
            // without harm.
            unlink(TemporaryPathOf(file.path).c_str());
            failed.push_back(file.path);
        }
        return failed;
    }
    const bool isListed = needsList && trouble == 0;
    for (const auto& [path, bytes] : files)
        if (std::ranges::find(failed, path) == failed.end() && !PutInPlace(path)) failed.push_back(path);
    // The new names must be on disk before the list goes, or a crash could lose some of them with
    // nothing left to finish the work.
    std::ranges::for_each(folders, Flush);
    if (isListed && Remove(ListOfPrepared())) Flush(dataFolder);
    return failed;
}

// The list exists only once all files named in it were fully prepared, so renaming them is enough.
// A file that was already renamed has no temporary version and is skipped, which lets this run
// again after another crash.
void Files::CompleteWriting() {
    if (dataFolder.empty() || !Exists(ListOfPrepared())) return;
    const std::string list = Read(ListOfPrepared()).value_or("");
    for (const std::string_view line : Split(list, '\n')) {
        const fs::path name(line);
        // Absolute names and names with ".." are skipped, so that a damaged list can't reach
        // outside the data folder.
        const bool isOfPlayer = name.is_relative() && std::ranges::find(name, "..") == name.end();
        const std::string path = (dataFolder / name).string();
        if (!line.empty() && isOfPlayer && Exists(TemporaryPathOf(path))) PutInPlace(path);
    }
    Remove(ListOfPrepared());
}

void Files::KeepCopy(const NewFile& file) {
    // Not flushed: if a crash damages the copy, the file itself is still intact.
    OpenFile copy(open((file.path + std::string(copyEnding)).c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600));
    if (copy) copy.WriteAll(file.bytes);
}

bool Files::RestoreFromCopy(const std::string& path) {
    // The rename uses up the copy. Returns false if there is none.
    return rename((path + std::string(copyEnding)).c_str(), path.c_str()) == 0;
}

void Files::DropCopy(const std::string& path) { unlink((path + std::string(copyEnding)).c_str()); }

// Adds to the file in place, without a temporary version or a flush, so a crash may lose the
// latest bytes.
bool Files::Append(const std::string& path, std::string_view bytes) {
    if (!MakeFolder(FolderOf(path))) return false;
    OpenFile file(open(path.c_str(), O_WRONLY | O_APPEND | O_CREAT | O_CLOEXEC, 0600));
    if (file && file.WriteAll(bytes) && file.Close()) return true;
    GiveUp(path);
    return false;
}

bool Files::Exists(const std::string& path) {
    // With an error code, a failed look-up doesn't throw.
    std::error_code error;
    return fs::exists(path, error);
}

bool Files::Remove(const std::string& path) {
    std::error_code error;
    // A file that doesn't exist is no error, so removing it counts as success.
    fs::remove(path, error);
    if (error) Console::Error("Cannot delete {}: {}", path, error.message());
    return !error;
}

}  // namespace engine
