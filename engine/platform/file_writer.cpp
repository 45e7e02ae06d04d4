/*
 * Collects files on the main thread and writes them in batches on a worker, which ends when
 * nothing is left or a group is open. The mutex guards the lists and isRunning; the disk is
 * accessed without holding it, so that adding a file doesn't wait for a flush.
 */
#include "engine/platform/file_writer.h"

#include "engine/core/main_thread.h"
#include "engine/platform/side_thread.h"

#include <algorithm>
#include <utility>

namespace engine {

void FileWriter::Add(std::string path, std::string bytes, bool isLeaving) {
    AssertMainThread();
    {
        const std::lock_guard lock(mutex);
        // The latest call decides: writing a path cancels its pending removal, and the other way
        // round.
        isLeaving ? void(leaving.insert(path)) : void(leaving.erase(path));
        const auto older = std::ranges::find(waiting, path, &Files::NewFile::path);
        if (older != waiting.end())
            older->bytes = std::move(bytes);
        else
            waiting.push_back({std::move(path), std::move(bytes)});
        isBusy = true;
    }
    Start();
}

std::optional<std::string> FileWriter::WaitingFor(const std::string& path) {
    const std::lock_guard lock(mutex);
    const auto found = std::ranges::find(waiting, path, &Files::NewFile::path);
    return found == waiting.end() ? std::nullopt : std::optional(found->bytes);
}

void FileWriter::Start() {
    {
        const std::lock_guard lock(mutex);
        if (isRunning || waiting.empty() || groups > 0) return;
        isRunning = true;
    }
    // isRunning was false, so an earlier worker has left its loop, and the assignment joins it
    // with hardly any wait.
    worker = StartSideThread([this] { Run(); });
    if (!worker.joinable()) Run();  // no thread available: a slow frame is better than an unsaved file
}

void FileWriter::Run() {
    for (;;) {
        std::vector<Files::NewFile> files;
        std::set<std::string> gone;
        {
            const std::lock_guard lock(mutex);
            if (waiting.empty() || groups > 0) {
                // Cleared under the same lock as the check for waiting files. Otherwise Add could
                // see a running worker that no longer looks at the list.
                isRunning = false;
                isBusy = !waiting.empty();
                return;
            }
            files = std::exchange(waiting, {});
            gone = std::exchange(leaving, {});
        }
        std::ranges::for_each(gone, Files::DropCopy);  // otherwise the copy could later replace the empty file
        const std::vector<std::string> failed = Files::WriteTogether(files);
        for (const Files::NewFile& file : files) {
            if (std::ranges::find(failed, file.path) != failed.end()) continue;
            // A removed file was first emptied together with its group, and is deleted only now
            // that the whole batch is in place.
            if (gone.contains(file.path))
                Files::Remove(file.path);
            else
                Files::KeepCopy(file);
        }
        const std::lock_guard lock(mutex);
        failures.insert(failures.end(), failed.begin(), failed.end());
    }
}

void FileWriter::Finish() {
    AssertMainThread();
    // Run empties the list before it ends, unless a group is open, so joining is enough.
    if (worker.joinable()) worker.join();
}

std::vector<std::string> FileWriter::TakeFailures() {
    const std::lock_guard lock(mutex);
    return std::exchange(failures, {});
}

}  // namespace engine
