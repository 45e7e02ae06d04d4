/*
 * Queues file downloads and writes each one to a partial file, which is renamed to its final path
 * once the transfer has succeeded. AddDownload wraps the order in a Download task. The transfer
 * agent then calls Begin, Receive for the pieces and finally End, or Drop if the task is removed.
 * The tasks share the manager's `paths`, which keeps two of them from writing to one file, and
 * `uris`, which answers HaveDownTask.
 */
#include "framework/transfers/download_manager.h"

#include "engine/platform/files.h"
#include "framework/exception.h"
#include "framework/log/c_log.h"

#include <filesystem>
#include <fstream>
#include <limits>

namespace framework {

namespace {
constexpr int rangeNotSatisfiable = 416;
}

class DownloadManager::Download : public TransferTask {
public:
    // `partial` is declared before `report`, so it reads the path before the move empties `begun`;
    // keep that order. The path "a/town.pack" gives "a/town.pack.download".
    Download(DownloadManager& manager, int priority, DownloadReport begun)
        : TransferTask(begun.SerialId, priority),
          manager(manager),
          partial(begun.DownloadPath + ".download"),
          report(std::move(begun)) {
        Timeout = manager.Timeout;
    }

    std::string Description() const override { return report.DownloadPath; }
    bool CanStart() const override { return !manager.paths.contains(report.DownloadPath); }

    WebRequest Begin() override {
        // Claimed before anything here can throw; after an exception End still runs and releases
        // it through Leave.
        manager.paths.insert(report.DownloadPath);
        // absolute() gives a bare file name a parent folder; without it the parent path would be
        // empty.
        std::filesystem::create_directories(std::filesystem::absolute(partial).parent_path());
        file.open(partial, std::ios::binary | std::ios::trunc);
        if (!file) throw GameFrameException("can't write '{}'", partial);
        manager.DownloadStart(report);
        return {.address = report.DownloadUri,
                .timeout = 0,  // the agent measures it
                .largest = std::numeric_limits<int32_t>::max(),
                .receive = [this](std::string_view piece) { return Receive(piece); }};
    }

    // An error set by Receive wins over the one in the answer. TakePlace may set one too, so the
    // message is tested again before success is reported.
    void End(const WebAnswer& answer) override {
        if (report.ErrorMessage.empty()) report.ErrorMessage = answer.error;
        // Closing flushes the remaining data; if that fails, file.fail() tells TakePlace not to
        // rename.
        file.close();
        if (report.ErrorMessage.empty()) TakePlace();
        if (answer.status == rangeNotSatisfiable) Files::Remove(partial);
        // Comes before the handlers, so that they can already add a download to the same path.
        Leave();
        if (report.ErrorMessage.empty()) return manager.DownloadSuccess(report);
        CLog::Log(LogTAG::Download, "'" + report.DownloadUri + "' could not be downloaded: " + report.ErrorMessage);
        manager.DownloadFailure(report);
    }

    void Drop() override {
        file.close();
        Leave();
    }

private:
    bool Receive(std::string_view piece) {
        if (!file.write(piece.data(), std::streamsize(piece.size()))) {
            report.ErrorMessage = "can't write '" + partial + "'";
            return false;
        }
        report.CurrentLength += int64_t(piece.size());
        manager.counter.RecordDownloadedLength(int64_t(piece.size()));
        manager.DownloadUpdate(report);
        return true;
    }

    void TakePlace() {
        std::error_code error;
        if (file.fail())
            report.ErrorMessage = "can't write '" + partial + "'";
        else if (std::filesystem::rename(partial, report.DownloadPath, error); error)
            report.ErrorMessage = "can't write '" + report.DownloadPath + "': " + error.message();
    }

    void Leave() {
        manager.paths.erase(report.DownloadPath);
        manager.uris.erase(SerialId);
    }

    DownloadManager& manager;  ///< owns the queue that owns this
    const std::string partial;
    DownloadReport report;
    std::ofstream file;
};

int DownloadManager::AddDownload(std::string path, std::string uri, int priority, Args userData) {
    if (path.empty()) throw GameFrameException("Download path is invalid.");
    if (uri.empty()) throw GameFrameException("Download uri is invalid.");
    // Makes different spellings equal for `paths`: "a/./b" and "a/x/../b" both become "a/b".
    path = std::filesystem::path(path).lexically_normal();
    const int serialId = ++lastSerialId;
    uris.emplace(serialId, uri);
    DownloadReport begun{serialId, std::move(path), std::move(uri), std::move(userData)};
    queue.Add(Owned<TransferTask>(new Download(*this, priority, std::move(begun))));
    return serialId;
}

// The map is ordered by id, so the oldest of several downloads from one address is found.
int DownloadManager::HaveDownTask(std::string_view uri) const {
    for (const auto& [serialId, each] : uris)
        if (each == uri) return serialId;
    return -1;
}

bool DownloadManager::RemoveDownload(int serialId) {
    // A waiting download gets neither End nor Drop, so its address must be erased here.
    uris.erase(serialId);
    return queue.pool.RemoveTask(serialId);
}

void DownloadManager::RemoveAllDownloads() {
    uris.clear();
    queue.pool.RemoveAllTasks();
}

void DownloadManager::Step(float seconds) {
    queue.Step(seconds);
    const double now = Frame::Current().realTime;
    counter.Update(float(now - std::exchange(lastTime, now)));
}

}  // namespace framework
