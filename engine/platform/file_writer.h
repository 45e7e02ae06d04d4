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

/// Writes the player's files beside the running game, since flushing takes a disk longer than a frame lasts, and a copy
/// of each. At the end of the game it finishes what it has.
class FileWriter : public Single<FileWriter> {
public:
    FileWriter() { Files::CompleteWriting(); }
    ~FileWriter() { Finish(); }

    /// What still waits for the same place is replaced.
    void Write(std::string path, std::string bytes) { Add(std::move(path), std::move(bytes), false); }
    /// Belongs to the group that is open: the file is there until all others of the group are written.
    void Remove(std::string path) { Add(std::move(path), "", true); }
    bool IsGroupOpen() const { return groups > 0; }
    /// What is yet to be written there, as it is while a group is open; none when nothing is.
    std::optional<std::string> WaitingFor(const std::string& path);
    bool IsBusy() const { return isBusy; }
    /// Waits until everything is written. Whoever reads a file that may be on its way asks for this first.
    void Finish();
    /// Which could not be written since the last question.
    std::vector<std::string> TakeFailures();

    /// What is handed over while one lives belongs together: after a sudden end all of it is there, or nothing.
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
    std::set<std::string> leaving;  ///< are written empty, and then removed
    std::vector<std::string> failures;
    std::atomic<int> groups = 0;
    std::atomic<bool> isBusy = false;  ///< something waits or is being written
    bool isRunning = false;
    std::jthread worker;  ///< there only while something waits
};

}  // namespace engine
