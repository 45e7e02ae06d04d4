#include "engine/platform/file_writer.h"

#include "engine/core/main_thread.h"
#include "engine/platform/files.h"

#include <algorithm>
#include <utility>

namespace engine {

void FileWriter::Write(std::string path, std::string bytes) {
    AssertMainThread();
    const std::lock_guard lock(mutex);
    const auto older = std::ranges::find(waiting, path, &File::path);
    if (older != waiting.end())
        older->bytes = std::move(bytes);
    else
        waiting.push_back({std::move(path), std::move(bytes)});
    if (isBusy) return;
    if (worker.joinable()) worker.join();
    isBusy = true;
    worker = std::thread(&FileWriter::Run, this);
}

void FileWriter::Run() {
    for (;;) {
        File file;
        {
            const std::lock_guard lock(mutex);
            if (waiting.empty()) {
                isBusy = false;
                return;
            }
            file = std::move(waiting.front());
            waiting.pop_front();
        }
        if (Files::Write(file.path, file.bytes)) continue;
        const std::lock_guard lock(mutex);
        failures.push_back(std::move(file.path));
    }
}

void FileWriter::Finish() {
    AssertMainThread();
    if (worker.joinable()) worker.join();
}

std::vector<std::string> FileWriter::TakeFailures() {
    const std::lock_guard lock(mutex);
    return std::exchange(failures, {});
}

}  // namespace engine
