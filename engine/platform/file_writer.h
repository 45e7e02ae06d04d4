#pragma once
#include "engine/core/session.h"

#include <atomic>
#include <deque>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

namespace engine {

/// Writes the player's files beside the running game, one after the other, each as safely as Files::Write: flushing
/// takes a disk longer than a frame lasts. At the end of the game it finishes what it has.
class FileWriter : public Single<FileWriter> {
public:
    ~FileWriter() { Finish(); }

    /// What still waits for the same place is replaced.
    void Write(std::string path, std::string bytes);
    bool IsBusy() const { return isBusy; }
    /// Waits until everything is written. Whoever reads a file that may be on its way asks for this first.
    void Finish();
    /// Which could not be written since the last question.
    std::vector<std::string> TakeFailures();

private:
    struct File {
        std::string path, bytes;
    };
    void Run();

    std::mutex mutex;
    std::deque<File> waiting;
    std::vector<std::string> failures;
    std::atomic<bool> isBusy = false;
    std::thread worker;  ///< there only while something waits
};

}  // namespace engine
