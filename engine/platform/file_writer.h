#pragma once
#include "engine/core/session.h"
#include "engine/platform/files.h"

#include <atomic>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <thread>
#include <vector>

namespace engine {

/// Writes the player's files, and a copy of each, on another thread, because flushing to disk takes longer than a
/// frame. Its destructor waits until everything is written.
class FileWriter : public Single<FileWriter> {
public:
    FileWriter() { Files::CompleteWriting(); }
    ~FileWriter() { Finish(); }

    /// Writes a file on another thread. Replaces a pending write to the same path.
    void Write(std::string path, std::string bytes) { Add(std::move(path), std::move(bytes), false); }
    /// Removes a file. In a group, it is removed only after all other files of the group are written.
    void Remove(std::string path) { Add(std::move(path), "", true); }
    bool IsGroupOpen() const { return groups > 0; }
    /// Returns what is still to be written to this path, for example while a group is open. Otherwise nullopt.
    std::optional<std::string> WaitingFor(const std::string& path);
    bool IsBusy() const { return isBusy; }
    /// Waits until everything is written. Call this before reading a file that may still be pending.
    void Finish();
    /// Returns the paths that could not be written since the last call.
    std::vector<std::string> TakeFailures();

    /// Groups all writes during its lifetime: after a crash either all of them are on disk or none.
    class Together {
    public:
        Together() { ++Instance().groups; }
        ~Together() {
            --Instance().groups;
            Instance().Start();
        }
        Together(const Together&) = delete;
    };

private:
    void Add(std::string path, std::string bytes, bool isLeaving);
    void Start();
    void Run();

    std::mutex mutex;
    std::vector<Files::NewFile> waiting;
    std::set<std::string> leaving;  ///< files to be removed; written empty first, with their group
    std::vector<std::string> failures;
    std::atomic<int> groups = 0;
    std::atomic<bool> isBusy = false;  ///< something waits or is being written
    bool isRunning = false;
    std::jthread worker;  ///< runs only while something is waiting
};

}  // namespace engine
